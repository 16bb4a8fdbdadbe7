/*
 * Starts the game with its services, makes them misbehave, and asks things of them. Mishaps are
 * set on the running services, or through Machine.RenewServices where their files change. Requests
 * answer through callbacks, so each step that sends one and needs the result waits with
 * journey.Until. A purchase is split over two steps, which share the purchase field: one starts
 * it, the other waits for its result and compares it.
 */
using Tavi.Framework;
using Tavi.Online;
using Tavi.Services;
using Tavi.Services.Cloud;
using Tavi.Storage;
using Tavi.Store;

namespace Tavi.Drive;

/// <summary>What the services do, and what is asked of them.</summary>
sealed class ServiceSteps(Journey journey)
{
    /// <summary>
    /// Null as long as no result has come; the callback in Buy fills it.
    /// </summary>
    StoreManager.Result? purchase;

    Machine Machine => journey.Machine;

    [Step("services")]
    public void Begin() => Machine.BeginWithServices();

    [Step("services late SECONDS")]
    public void BeginLate(float seconds) => Machine.BeginWithServices(seconds);

    // ---- mishaps

    [Step("server STATUS")]
    public void Change(string status)
    {
        // The place in this list is the status number: "off" is 0, "on" 1, "offline" 2 and
        // "maintenance" 3. An unknown word gives -1 and fails the step.
        var number = Array.IndexOf(["off", "on", "offline", "maintenance"], status);
        Machine.Services.Configuration.ServerStatus = number >= 0 ? number : throw new StepFailed($"no server is ever \"{status}\"");
        // A server with a status speaks again, so this also ends an earlier "server silent".
        Machine.Services.Faults.IsSilent = false;
    }

    [Step("server silent")]
    public void Silence() => Machine.Services.Faults.IsSilent = true;

    [Step("server newer")]
    public void Outgrow() => Machine.Services.Configuration.OldestAppVersion = int.MaxValue;

    [Step("server damaged")]
    public void Damage() => Machine.RenewServices(() => File.WriteAllText(Machine.ServiceData, "damaged"));

    [Step("server text ID WORDS")]
    public void Correct(string id, string words) => Machine.RenewServices(() => Machine.Content.ChangeText(id, words));

    /// <summary>
    /// WHAT is one of the words below or a bare status: "503" makes an answer with that status.
    /// Without TIMES the fault is expected once.
    /// </summary>
    [Step("fault PATH WHAT")]
    [Step("fault PATH WHAT TIMES")]
    public void Fail(string path, string what, int times = 1) => Machine.Services.Faults.Expect(path, what switch
    {
        "lost" => new Faults.Fault(LosesAnswer: true),
        "cut" => new Faults.Fault(BreaksOff: true),
        "stuck" => new Faults.Fault(GetsStuck: true),
        "altered" => new Faults.Fault(IsAltered: true),
        "late" => new Faults.Fault(Delay: TimeSpan.FromSeconds(0.5)),
        "slow" => new Faults.Fault(Delay: TimeSpan.FromSeconds(1.5)),
        "refused" => new Faults.Fault(Body: """{"status":403,"message":"Later"}"""),
        "expired" => new Faults.Fault(Status: 401, Body: """{"status":401,"message":"Sign in again"}"""),
        "rubbish" => new Faults.Fault(Body: "<html>Log in to use this network</html>"),
        "silent" => new Faults.Fault(Delay: Timeout.InfiniteTimeSpan),
        _ => int.TryParse(what, out var status) ? new Faults.Fault(status) : throw new StepFailed($"no answer can be \"{what}\"")
    }, times);

    // ---- what is asked of them

    [Step("buy PRODUCT")]
    public void Buy(string product)
    {
        // Forgets the last result; otherwise "bought" could take an earlier purchase's result for
        // this one.
        purchase = null;
        StoreManager.Instance.Purchase(product, product, (result, _) => purchase = result);
    }

    [Step("bought RESULT")]
    public void WaitForPurchase(string result)
    {
        journey.Until(() => purchase is not null, "the purchase does not end");
        // The result is compared as text, so the step must spell it exactly as it is named,
        // capitals included.
        if ($"{purchase}" != result)
            throw new StepFailed($"the purchase has ended with {purchase}");
    }

    [Step("send lives")]
    public void SendLives()
    {
        var friends = SocialNetwork.Friends.Select(static friend => friend.Id);
        // Answer hands its callback to the request and turns IsDone true when the reply comes,
        // which is what the next line waits for.
        var sent = new Answer<bool>(take => WebAccessor.Instance.Gift.PresentHeart(friends, take));
        journey.Until(() => sent.IsDone, "the lives do not arrive");
    }

    /// <summary>Sends the save, as the game itself does from time to time, and waits until everything agrees.</summary>
    [Step("books")]
    public void CheckBooks()
    {
        // Each round sends the save and compares the books, and half a second passes between
        // rounds. The limit is counted in played time.
        for (var end = Machine.Played + journey.Limit; ; journey.Take("wait", "0.5"))
        {
            var sent = new Answer<SyncSaveDataManager.Result>(SyncSaveDataManager.Instance.UploadSaveData);
            journey.Until(() => sent.IsDone, "the save does not arrive");
            if (Books.FindFault(Machine.ServiceData) is not { } fault)
                return;
            // Asked only after a comparison has failed, so at least one is made even with a limit
            // of 0, and the fault told is the latest.
            if (Machine.Played >= end)
                throw new StepFailed(fault);
        }
    }
}
