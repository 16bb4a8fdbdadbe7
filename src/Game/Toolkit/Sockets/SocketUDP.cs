/*
 * Sends and receives UDP datagrams over one IPv4 socket, which the base class opens on
 * construction and owns until Dispose. The listener is bound with Binding and names a receiver on
 * each send, while the transceiver keeps one partner in IPEndPoint and needs SetSendHost first.
 * Both send through the base SendTo; socket failures there and in Receive become a logged warning
 * and 0. Receiving needs a local port, which comes from Binding or from the first send.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Tavi.Toolkit.Sockets;

/// <summary>Sends and receives single messages.</summary>
public abstract class SocketUDP : IDisposable
{
    public Socket Socket { get; } = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);

    /// <summary>Where it listens, or whom it writes to.</summary>
    public IPEndPoint? IPEndPoint { get; private protected set; }

    public PoolResult Poll(int microSeconds, SelectMode mode) => Utility.Poll(Socket, microSeconds, mode);

    /// <summary>From now on it also hears what is sent to a group.</summary>
    public void SetMulticastGroup(IPAddress address)
    {
        if (address.AddressFamily == AddressFamily.InterNetworkV6)
            Socket.SetSocketOption(SocketOptionLevel.IPv6, SocketOptionName.AddMembership, new IPv6MulticastOption(address));
        else
            Socket.SetSocketOption(SocketOptionLevel.IP, SocketOptionName.AddMembership, new MulticastOption(address));
    }

    /// <summary>Takes one message, and waits for it. 0 when it cannot be had.</summary>
    public int Receive(Span<byte> buffer, out EndPoint sender, SocketFlags flags = SocketFlags.None)
    {
        // ReceiveFrom wants an endpoint of the socket's own family to fill in; after a failure the
        // caller is left with this blank one.
        sender = new IPEndPoint(IPAddress.Any, 0);
        try
        {
            // An empty datagram also gives 0, so 0 alone does not prove a failure.
            return Socket.ReceiveFrom(buffer, flags, ref sender);
        }
        catch (Exception failure) when (failure is SocketException or ObjectDisposedException)
        {
            Log.Warning($"{this} has received nothing", failure);
            return 0;
        }
    }

    public void Dispose()
    {
        Socket.Dispose();
        GC.SuppressFinalize(this);
    }

    public override string ToString() => IPEndPoint?.ToString() ?? "Not Initialize Socket";

    private protected int SendTo(ReadOnlySpan<byte> buffer, EndPoint receiver)
    {
        try
        {
            return Socket.SendTo(buffer, receiver);
        }
        catch (Exception failure) when (failure is SocketException or ObjectDisposedException)
        {
            Log.Warning($"Nothing could be sent to {receiver}", failure);
            return 0;
        }
    }
}

/// <summary>Hears everyone, and answers whom it likes.</summary>
public sealed class SocketUDPListener : SocketUDP
{
    /// <exception cref="SocketException">Somebody else listens there.</exception>
    public void Binding(string host, int port)
    {
        // An unknown host throws nothing here: the socket stays unbound and IPEndPoint stays as it
        // was.
        if (!Utility.GetAddress(host, port, out var endPoint))
            return;
        Socket.Bind(endPoint);
        // Read back from the socket because port 0 lets the system choose, and only the socket
        // then knows the real number.
        IPEndPoint = (IPEndPoint)Socket.LocalEndPoint!;
    }

    public int Send(string text, EndPoint receiver, Encoding? encoding = null) =>
        Send((encoding ?? Encoding.UTF8).GetBytes(text), receiver);

    public int Send(ReadOnlySpan<byte> buffer, EndPoint receiver) => SendTo(buffer, receiver);
}

/// <summary>Writes to one partner.</summary>
public sealed class SocketUDPTransceiver : SocketUDP
{
    public void SetSendHost(IPEndPoint endPoint) => IPEndPoint = endPoint;

    public void SetSendHost(string host, int port)
    {
        // An unknown host leaves the earlier partner in place, so later sends still go there.
        if (Utility.GetAddress(host, port, out var endPoint))
            IPEndPoint = endPoint;
    }

    public int Send(string text, Encoding? encoding = null) => Send((encoding ?? Encoding.UTF8).GetBytes(text));

    /// <summary>0 without a partner.</summary>
    public int Send(ReadOnlySpan<byte> buffer) => IPEndPoint is null ? 0 : SendTo(buffer, IPEndPoint);

    /// <summary>
    /// The socket is not connected to the partner, so messages from others arrive too, and their
    /// sender is dropped here.
    /// </summary>
    public int Receive(Span<byte> buffer) => Receive(buffer, out _);
}
