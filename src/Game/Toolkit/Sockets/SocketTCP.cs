using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Tavi.Toolkit.Sockets;

/// <summary>
/// One end of a connection. Sending and receiving never make the caller wait; after too many failures in one direction it is given up.
/// </summary>
public sealed class SocketTCP : IDisposable
{
    const int ForceDisconnectCount = 5, PollTime = 10;

    int sendExceptionCount, receiveExceptionCount;

    public SocketTCP() => Socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);

    SocketTCP(Socket accepted, IPEndPoint remote) => (Socket, IPEndPoint) = (accepted, remote);

    /// <summary>None once it has been closed.</summary>
    public Socket? Socket { get; private set; }

    /// <summary>Where it listens, or to whom it is connected.</summary>
    public IPEndPoint? IPEndPoint { get; private set; }

    public bool Blocking
    {
        get => Socket?.Blocking ?? false;
        set => Socket?.Blocking = value;
    }

    public bool Connected => Socket?.Connected ?? false;

    /// <summary>Waits for others to connect.</summary>
    /// <param name="listenSize">How many of them may wait.</param>
    /// <exception cref="SocketException">Somebody else listens there.</exception>
    public void Binding(string host, int port, int listenSize)
    {
        if (Socket is null || !Utility.GetAddress(host, port, out var endPoint))
            return;
        Socket.Bind(endPoint);
        Socket.Listen(listenSize);
        IPEndPoint = (IPEndPoint)Socket.LocalEndPoint!;
    }

    /// <summary>Takes one who has connected. False when there is none.</summary>
    public bool Accept(out SocketTCP? connectSocket)
    {
        connectSocket = null;
        try
        {
            if (Socket?.Accept() is { } accepted)
                if (accepted.RemoteEndPoint is IPEndPoint remote)
                    connectSocket = new SocketTCP(accepted, remote);
                else
                    accepted.Dispose();
        }
        catch (Exception failure) when (failure is SocketException or InvalidOperationException)
        {
            // Nobody waits, and this socket does not either; or it listens nowhere.
        }
        return connectSocket is not null;
    }

    public bool Connect(string host, int port)
    {
        if (Socket is null || !Utility.GetAddress(host, port, out var endPoint))
            return false;
        IPEndPoint = endPoint;
        try
        {
            Socket.Connect(endPoint);
            return true;
        }
        catch (SocketException refused)
        {
            Log.Warning($"{endPoint} does not answer", refused);
            return false;
        }
    }

    /// <summary>Takes what has arrived. 0 when there is nothing, -1 when the connection has been given up.</summary>
    public int Receive(Span<byte> buffer)
    {
        if (Socket is null)
            return -1;
        try
        {
            return Socket.Poll(PollTime, SelectMode.SelectRead) ? Socket.Receive(buffer) : 0;
        }
        catch (SocketException)
        {
            return CountFailure(ref receiveExceptionCount);
        }
    }

    public int Send(string text, Encoding? encoding = null) => Send((encoding ?? Encoding.UTF8).GetBytes(text));

    /// <summary>Sends what there is room for, and tells how much that was; -1 when the connection has been given up.</summary>
    public int Send(ReadOnlySpan<byte> buffer)
    {
        if (Socket is null)
            return -1;
        try
        {
            return Socket.Poll(PollTime, SelectMode.SelectWrite) ? Socket.Send(buffer) : 0;
        }
        catch (SocketException)
        {
            return CountFailure(ref sendExceptionCount);
        }
    }

    public void Dispose()
    {
        try
        {
            if (Connected)
                Socket!.Shutdown(SocketShutdown.Both);
        }
        catch (SocketException)
        {
            // The other end was faster.
        }
        Socket?.Dispose();
        Socket = null;
    }

    public override string ToString() => IPEndPoint?.ToString() ?? "Not Initialize Socket";

    int CountFailure(ref int count)
    {
        if (++count > ForceDisconnectCount)
            Dispose();
        return 0;
    }
}
