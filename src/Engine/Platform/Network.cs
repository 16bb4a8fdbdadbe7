using System.Net.NetworkInformation;

namespace Tavi.Engine;

/// <summary>Whether there is a way out at all. A driver can cut it.</summary>
public sealed class Network
{
    static readonly TimeSpan AskedEvery = TimeSpan.FromSeconds(2), LongestEnd = TimeSpan.FromSeconds(1);
    readonly TimeProvider clock = TimeProvider.System;
    long askedAt;
    bool wasReachable = true;

    /// <summary>Every request fails while this is set.</summary>
    public bool IsCut { get; set; }

    readonly List<Task> running = [];

    /// <summary>Requests that wait for their answer. Who runs the world faster than real time should give them time.</summary>
    public int Running { get; private set; }

    internal void Begin(Task request)
    {
        Running++;
        running.RemoveAll(static request => request.IsCompleted);
        running.Add(request);
    }

    /// <summary>How many have been answered, be it with a refusal.</summary>
    public int Answers { get; private set; }

    internal void End(bool isAnswered)
    {
        Running--;
        Answers += isAnswered ? 1 : 0;
    }

    /// <summary>The world ends. What was under way is given up already, and only has to let go of its files.</summary>
    internal void Finish() => Task.WaitAll([.. running], LongestEnd);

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
