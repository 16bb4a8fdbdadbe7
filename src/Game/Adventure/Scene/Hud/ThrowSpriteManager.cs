using System.Numerics;
using Tavi.Common;
using Tavi.Framework;

namespace Tavi.Adventure;

/// <summary>Throws pictures one after another from where it stands, such as coins to their counter.</summary>
public sealed class ThrowSpriteManager : Component
{
    readonly List<ThrowSprite> thrown = [];
    float untilNext, flightTime;
    int started;
    bool isThrowing;

    [Setting] public Sprite? sprite { get; set; }

    [Setting] public Vector2 targetPos { get; set; }

    [Setting] public Ease easeType { get; set; }

    [Setting] public int nNum { get; set; } = 1;

    /// <summary>Seconds of the whole throw, from the first start to the last landing.</summary>
    [Setting] public float fTime { get; set; } = 1;

    /// <summary>Seconds from one start to the next.</summary>
    [Setting] public float fDelayTime { get; set => field = Math.Max(0, value); } = 0.1f;

    /// <summary>It goes with the last of them.</summary>
    [Setting] public bool bEndDestroy { get; set; } = true;

    /// <summary>Whatever is thrown lies before everything of that layer.</summary>
    [Setting] public string SortingLayer { get; set; } = "";

    public void ThrowStart()
    {
        Clear();
        flightTime = Math.Max(0, fTime - fDelayTime * nNum);
        for (var i = 0; i < nNum; i++)
        {
            var one = new SceneObject($"{i}", Transform).Add<ThrowSprite>();
            one.Object.Get<SpriteRenderer>()!.SortingLayer = SortingLayer;
            thrown.Add(one);
        }
        isThrowing = true;
    }

    protected override void OnFrame()
    {
        if (!isThrowing)
            return;
        untilNext -= Global.DeltaTime;
        if (started < thrown.Count && untilNext <= 0)
        {
            thrown[started++].ThrowStart(sprite, targetPos, flightTime, easeType);
            untilNext = fDelayTime;
        }
        if (started < thrown.Count || !thrown.TrueForAll(static one => one.IsThrowDone))
            return;
        Clear();
        if (bEndDestroy)
            Object.Destroy();
    }

    void Clear()
    {
        foreach (var one in thrown)
            one.OrNull()?.Object.Destroy();
        thrown.Clear();
        (untilNext, started, isThrowing) = (0, 0, false);
    }
}
