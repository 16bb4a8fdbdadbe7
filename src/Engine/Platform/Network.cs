using System.Net.NetworkInformation;

namespace Tavi.Engine;

/// <summary>Whether there is a way out at all. A driver can cut it.</summary>
public sealed class Network
{
    static readonly TimeSpan AskedEvery = TimeSpan.FromSeconds(2);
    readonly TimeProvider clock = TimeProvider.System;
    long askedAt;
    bool wasReachable = true;

    /// <summary>Every request fails while this is set.</summary>
    public bool IsCut { get; set; }

    /// <summary>Requests that wait for their answer. Who runs the world faster than real time should give them time.</summary>
    public int Running { get; private set; }

    internal void Begin() => Running++;

    internal void End() => Running--;

    /// <summary>Cheap to ask in every frame.</summary>
    public bool IsReachable
    {
        get
        {
            if (IsCut)
                return false;
            if (askedAt == 0 || clock.GetElapsedTime(askedAt) > AskedEvery)
            {
                askedAt = clock.GetTimestamp();
                // Without any adapter there is still the machine itself, on which a server may run.
                wasReachable = NetworkInterface.GetIsNetworkAvailable() || NetworkInterface.GetAllNetworkInterfaces().Length > 0;
            }
            return wasReachable;
        }
    }
}
