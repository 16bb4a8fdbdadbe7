using Microsoft.Data.Sqlite;
using Tavi.MasterData;
using Tavi.Storage;

namespace Tavi.Online;

/// <summary>One of the two lists of notes, and how far the server has it.</summary>
/// <param name="keyOf">A row's number in the file and its own id.</param>
/// <param name="send">Hands rows to the server.</param>
/// <param name="askPosition">Asks for the id of the last row that the server has.</param>
/// <param name="renew">Opens another file in place of a damaged one.</param>
sealed class InventoryLog<T>(
    Func<T, (int ID, string Sequence)> keyOf, Action<IReadOnlyList<T>, Action<bool>> send, Action<Action<bool, string?>> askPosition,
    Action<IDataRepository> renew)
    where T : class
{
    const float Pause = 5;

    /// <summary>So many go to the server at once: it takes no request of any length.</summary>
    const int LargestPart = 1000;

    readonly List<T> pending = [];
    string? lastSequenceID;
    bool isSendWanted, isPositionWanted, isPositionKnown, isAsking;
    double waitUntil;

    public void Add(T row)
    {
        lock (pending)
            pending.Add(row);
    }

    /// <summary>Writes what was noted since the last time. What cannot be written waits for the next.</summary>
    public void Write() => InFile(file =>
    {
        T[] rows;
        lock (pending)
            rows = [.. pending];
        if (rows.Length == 0)
            return;
        file.Insert(rows);
        lock (pending)
            pending.RemoveRange(0, rows.Length);
    });

    public void RequestSend() => isSendWanted = true;

    public void RequestPosition() => isPositionWanted = true;

    /// <summary>Deletes what the server has, but for the last of it, which marks the place.</summary>
    public void Forget() => InFile(file =>
    {
        if (lastSequenceID is { Length: > 0 } last && Find(file, last) is { } known)
            file.Delete<T>($"WHERE ID < {known}");
    });

    public void ForgetAfter(int saveCount) => InFile(file => file.Delete<T>($"WHERE SaveCount > {saveCount}"));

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
        (isSendWanted, isAsking) = (false, true);
        // What the cloud's copy does not hold yet may still be lost.
        var sent = ParameterManager.Instance.LocalParameter.ServerSaveCount;
        var (world, last, rows) = (World.Current, lastSequenceID, Array.Empty<T>());
        InFile(file =>
        {
            // The last that the server has may be another device's. Then it gets all that is here, and tells by the ids what it knows.
            var from = string.IsNullOrEmpty(last) ? 0 : Find(file, last) ?? 0;
            rows = [.. file.Query<T>($"WHERE ID > {from} AND SaveCount <= {sent}").Take(LargestPart)];
        }, () => world.Post(() => Send(rows)));
    }

    void Send(T[] rows)
    {
        if (rows.Length == 0)
        {
            isAsking = false;
            return;
        }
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

    /// <summary>Works with the file beside the frames. One that is closed, or fails, holds nobody up; a damaged one is replaced.</summary>
    void InFile(Action<SqliteFile> work, Action? ended = null)
    {
        var log = SqliteProvider.Instance.LogsRepository;
        WriteQueue.Instance.Add(() =>
        {
            try
            {
                if (log.Driver is { } file)
                    work(file);
            }
            catch (SqliteException damage) when (damage.SqliteErrorCode is SQLitePCL.raw.SQLITE_CORRUPT or SQLitePCL.raw.SQLITE_NOTADB)
            {
                renew(log);
                work(log.Driver!);
            }
            finally
            {
                ended?.Invoke();
            }
        });
    }

    int? Find(SqliteFile file, string sequenceID) =>
        file.Query<T>($"WHERE SequenceID = {sequenceID}") is [var row, ..] ? keyOf(row).ID : null;
}
