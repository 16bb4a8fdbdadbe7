using System.Globalization;
using System.Numerics;
using Tavi.Common;
using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>A bar in percent, with marks for the rewards along it. It fills with a sound, and begins anew where it falls.</summary>
public sealed class AdvGaugeMove : Component
{
    const string FillSound = "Sound/SE/SE_A_C004_N001_V001";

    [Part("Gauge_Mask")] readonly LayoutRect mask = null!;
    [Part("Gauge_Image")] readonly LayoutRect bar = null!;
    [Part("Percent_Text")] readonly Text percent = null!;
    [Part("Reward")] readonly SceneObject markTemplate = null!;

    readonly List<(string Key, SceneObject Mark, Func<bool> IsDue)> marks = [];
    Routine? fill;

    /// <summary>The rewards along the bar, by key.</summary>
    public IReadOnlyList<(string Key, SceneObject Mark, Func<bool> IsDue)> Marks => marks;

    /// <summary>A reward performance shows and hides the marks itself.</summary>
    public bool IsForceWaitRewardInit { get; set; }

    public bool IsAddGaugeDone => fill is not { IsRunning: true };

    /// <param name="rewards">Where they stand, from 0 to 1, and whether the player can still earn them.</param>
    public void BoxDeploy(IEnumerable<(string Key, float Percent, Func<bool> IsDue)> rewards)
    {
        foreach (var (_, mark, _) in marks)
            mark.Destroy();
        marks.Clear();
        foreach (var (key, at, isDue) in rewards)
        {
            var mark = markTemplate.Copy(markTemplate.Transform.Parent);
            mark.Transform.LocalPosition += new Vector3(bar.Size.X * at, 0, 0);
            marks.Add((key, mark, isDue));
        }
        markTemplate.SetActive(false);
    }

    /// <summary>Shows a value at once.</summary>
    public void GaugeInitialize(int value)
    {
        StopRoutine(fill);
        ShowMarks();
        Show(value);
    }

    void ShowMarks()
    {
        if (IsForceWaitRewardInit)
            return;
        foreach (var (_, mark, isDue) in marks)
            mark.SetActive(isDue());
    }

    /// <summary>Fills from one value to another, and stays for a moment.</summary>
    public void DoAddGauge(float time, float rest, int before, int now)
    {
        StopRoutine(fill);
        fill = StartRoutine(Run());

        IEnumerator<Wait> Run()
        {
            if (before > 99 || now < before)
                before = 0;
            if (ResourceManager.Instance.GetResource<Sound>(FillSound) is { } sound)
                SoundResourcesController.Instance.PlayOneShotSE(sound, SoundPriority.Normal);
            for (var passed = 0f; passed < time; passed += Global.DeltaTime)
            {
                Show(Easing.InOutCubic(passed, time, before, now));
                yield return Wait.Frame;
            }
            Show(now);
            yield return Wait.Seconds(rest);
            ShowMarks();
        }
    }

    void Show(float value)
    {
        mask.Resize(mask.Size with { X = bar.Size.X * value / 100 });
        percent.Words = ((int)value).ToString(CultureInfo.InvariantCulture) + "%";
    }
}
