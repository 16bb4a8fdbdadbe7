/*
 * Lets the socket wrappers talk over the loopback address: TCP through listener, caller and
 * accepted partner, UDP through a bound listener and a writer. Binding comes before accepting or
 * receiving, and the other side learns the port from the listener's IPEndPoint. The tests also fix
 * what calls return when nothing is there, nothing is bound or the socket is gone.
 */
using System.Net;
using System.Text;
using Tavi.Toolkit.Sockets;

namespace Tavi.Tests.Toolkit;

public sealed class SocketTests : GameTest
{
    readonly byte[] buffer = new byte[64];

    [Fact]
    public void Two_talk_over_a_connection_until_one_of_them_goes()
    {
        using var listener = new SocketTCP();
        Assert.Equal(("Not Initialize Socket", false), (listener.ToString(), listener.Accept(out _)));
        // Port 0 lets the system choose a free one, so tests do not collide with other programs.
        listener.Binding("127.0.0.1", 0, 1);
        using var caller = new SocketTCP();
        Assert.True(caller.Connect("127.0.0.1", listener.IPEndPoint!.Port));
        Assert.True(listener.Accept(out var other));
        // Nothing has been sent yet: Receive answers 0 instead of waiting.
        Assert.Equal(0, other!.Receive(buffer));
        // In UTF-8 "ü" and "ß" take two bytes each, so four letters make six bytes.
        Assert.Equal(6, caller.Send("Grüß"));
        SpinWait.SpinUntil(() => other.Receive(buffer) == 6, TimeSpan.FromSeconds(5));
        Assert.Equal("Grüß", Encoding.UTF8.GetString(buffer, 0, 6));

        other.Dispose();
        Assert.Equal((-1, -1), (other.Receive(buffer), other.Send("x")));
        // A sender may notice only after some sends that its partner has gone, hence the
        // repetition. The failed send also lets go of the socket.
        SpinWait.SpinUntil(() => caller.Send("x") < 0, TimeSpan.FromSeconds(5));
        Assert.Null(caller.Socket);
    }

    [Fact]
    public void Messages_find_their_way_there_and_back()
    {
        using var listener = new SocketUDPListener();
        listener.Binding("127.0.0.1", 0);
        using var writer = new SocketUDPTransceiver();
        // Without a host to send to, nothing is sent, and a poll that finds no message is no
        // failure.
        Assert.Equal((0, PoolResult.Success_False), (writer.Send("nobody"), listener.Poll(10, System.Net.Sockets.SelectMode.SelectRead)));
        // A message may get lost, even here.
        listener.Socket.ReceiveTimeout = writer.Socket.ReceiveTimeout = 10_000;
        writer.SetSendHost(listener.IPEndPoint!);
        writer.Send("Hello");
        Assert.Equal(5, listener.Receive(buffer, out var sender));
        // The writer's port is known only from the message it sent, so the answer goes to the
        // sender that Receive gave out.
        listener.Send("Hi", sender);
        Assert.Equal(2, writer.Receive(buffer));
        writer.Dispose();
        Assert.Equal((PoolResult.Failed, 0), (writer.Poll(10, System.Net.Sockets.SelectMode.SelectRead), writer.Receive(buffer)));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 1)]
    [InlineData(3, 2)]
    public void One_of_several_addresses_is_taken_but_never_the_last(int count, int expected)
    {
        // Of three addresses only the first two may be picked, but a single one is taken although
        // it is the last. A hundred draws make it all but certain that each allowed address turns
        // up.
        var addresses = Enumerable.Range(1, count).Select(static i => new IPAddress([10, 0, 0, (byte)i])).ToArray();
        Assert.Equal(addresses.Take(expected),
            Enumerable.Range(0, 100).Select(_ => Utility.Pick(addresses)).Distinct().OrderBy(static address => address.ToString()));
    }
}
