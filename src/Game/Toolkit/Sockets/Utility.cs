/*
 * Resolves a host name or literal address to an endpoint for the sockets, and turns Socket.Poll
 * into a three-way result in which socket errors count as Failed.
 */
using System.Diagnostics.CodeAnalysis;
using System.Net;
using System.Net.Sockets;

namespace Tavi.Toolkit.Sockets;

public static class Utility
{
    static readonly Random Chance = new();

    /// <summary>Finds where a host answers. False when it is not known.</summary>
    public static bool GetAddress(string host, int port, [NotNullWhen(true)] out IPEndPoint? endPoint)
    {
        // Stays null when the lookup fails or finds nothing, and the return value is derived from
        // that.
        endPoint = null;
        try
        {
            // A literal address is used as it is, so only names cause a lookup, which blocks the
            // caller.
            var addresses = IPAddress.TryParse(host, out var literal) ? [literal] : Dns.GetHostAddresses(host);
            if (addresses.Length > 0)
                endPoint = new IPEndPoint(Pick(addresses), port);
        }
        catch (SocketException unknown)
        {
            Log.Warning($"{host} is not known", unknown);
        }
        return endPoint is not null;
    }

    /// <summary>One by chance, but never the last of several.</summary>
    public static IPAddress Pick(IPAddress[] addresses) => addresses[Chance.Next(Math.Max(1, addresses.Length - 1))];

    internal static PoolResult Poll(Socket? socket, int microSeconds, SelectMode mode)
    {
        try
        {
            // Keeps "not ready within the time" apart from "could not be asked"; a negative time
            // waits without limit.
            return socket is null ? PoolResult.Failed
                : socket.Poll(microSeconds, mode) ? PoolResult.Success_True
                : PoolResult.Success_False;
        }
        catch (Exception failure) when (failure is SocketException or ObjectDisposedException)
        {
            return PoolResult.Failed;
        }
    }
}

/// <summary>Whether a socket can be read or written now.</summary>
public enum PoolResult
{
    Success_True = 0, Success_False = 1, Failed = 2
}
