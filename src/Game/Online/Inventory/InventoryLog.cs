using Microsoft.Data.Sqlite;
using Tavi.MasterData;

namespace Tavi.Online;

/// <summary>One of the two lists of notes, and how far the server has it.</summary>
/// <param name="keyOf">A row's number in the file and its own id.</param>
/// <param name="makeHead">Stands for a note that the server has and this device does not.</param>
/// <param name="send">Hands rows to the server.</param>
/// <param name="askPosition">Asks for the id of the last row that the server has.</param>
sealed class InventoryLog<T>(Func<T, (int ID, string Sequence)> keyOf, Func<string, T> makeHead,
    Action<IReadOnlyList<T>, Action<bool>> send, Action<Action<bool, string?>> askPosition)
    where T : class
{
    const float Pause = 5;

    /// <summary>So many go to the server at once: it takes no request of any length.</summary>
    const int LargestPart = 1000;

    readonly List<T> pending = [];
    string? lastSequenceID;
    bool isSendWanted, isPositionWanted, isPositionKnown, isAsking;
    double waitUntil;

    static SqliteFile? File => SqliteProvider.Instance.LogsRepository.Driver;

    public void Add(T row) => pending.Add(row);

    /// <summary>Writes what was noted since the last time. What cannot be written waits for the next.</summary>
    public void Write()
    {
        if (File is not { } file || pending.Count == 0)
            return;
        Try(() =>
        {
            file.Insert(pending);
            pending.Clear();
        });
    }

    public void RequestSend() => isSendWanted = true;

    public void RequestPosition() => isPositionWanted = true;

    /// <summary>Deletes what the server has, but for the last of it, which marks the place.</summary>
    public void Forget()
    {
        if (File is not { } file || string.IsNullOrEmpty(lastSequenceID))
            return;
        Try(() =>
        {
            if (Find(lastSequenceID) is { } known)
                file.Delete<T>($"WHERE ID < {known}");
            else
                file.Insert([makeHead(lastSequenceID)]);
        });
    }

    /// <summary>Asks or sends when there is something to do and somebody to talk to.</summary>
    public void Step()
    {
        if (isAsking || !isPositionWanted && !(isSendWanted && isPositionKnown)
            || World.Current.Clock.UnscaledTime < waitUntil || SDKManager.Instance.Variables.IsOffline)
            return;
        if (isPositionWanted)
            AskPosition();
        else
            Send();
    }

    void AskPosition()
    {
        isAsking = true;
        askPosition((isAnswered, id) =>
        {
            isAsking = false;
            if (!isAnswered)
            {
                waitUntil = World.Current.Clock.UnscaledTime + Pause;
                return;
            }
            (isPositionWanted, isPositionKnown, lastSequenceID) = (false, true, id);
            Forget();
        });
    }

    void Send()
    {
        isSendWanted = false;
        var from = string.IsNullOrEmpty(lastSequenceID) ? 0 : Find(lastSequenceID) ?? int.MaxValue;
        if (File?.Query<T>($"WHERE ID > {from}").Take(LargestPart).ToArray() is not { Length: > 0 } rows)
            return;
        isAsking = true;
        send(rows, isTaken =>
        {
            // Once more in either case: for what was noted meanwhile, or for the same rows, which the server tells by their ids.
            (isAsking, isSendWanted) = (false, true);
            if (isTaken)
            {
                lastSequenceID = keyOf(rows[^1]).Sequence;
                Forget();
            }
            else
                waitUntil = World.Current.Clock.UnscaledTime + Pause;
        });
    }

    /// <summary>A log that cannot be written holds nobody up.</summary>
    static void Try(Action write)
    {
        try
        {
            write();
        }
        catch (SqliteException failure)
        {
            Log.Error("The inventory log cannot be written", failure);
        }
    }

    int? Find(string sequenceID) => File?.Query<T>($"WHERE SequenceID = {sequenceID}") is [var row, ..] ? keyOf(row).ID : null;
}
