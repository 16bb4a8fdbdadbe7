using System.Numerics;
using Tavi.Framework;

namespace Tavi.Events;

/// <summary>The pile on its plate with a flag that counts, and beside it the boxes that wait further up.</summary>
public sealed class PancakeObject : Component
{
    const float Thickness = 26, Top = 40;

    [Part] readonly Animator animator = null!;
    [Part("Pancake")] readonly SceneObject first = null!;
    [Part("Topping")] readonly Transform topping = null!;
    [Part("Steam")] readonly SceneObject steam = null!;
    [Part("Flag")] readonly Animator flag = null!;
    [Part("Flag/Picture/Count")] readonly Text flagText = null!;
    [Part("Meter")] readonly LayoutRect meter = null!;
    [Part("Meter/Fill")] readonly LayoutRect fill = null!;
    [Part("Box")] readonly SceneObject box = null!;
    [Part] readonly CountdownText countdown = null!;

    readonly List<SceneObject> pancakes = [];
    readonly Dictionary<int, SceneObject> boxes = [];

    /// <summary>What stands there waits until it is taken.</summary>
    int reached;

    /// <summary>Shows a run as it was with so many pancakes.</summary>
    public void Show(PancakeRun run, int count)
    {
        Build(run);
        countdown.End = run.Schedule.EndDateTime;
        for (var i = 0; i < pancakes.Count; i++)
            pancakes[i].SetActive(i < count);
        SetGaugeNum(count);
        flag.Object.SetActive(count > 0);
    }

    void Build(PancakeRun run)
    {
        if (pancakes.Count > 0)
            return;
        for (var i = 0; i < run.Details.GaugeMaxNum; i++)
        {
            var pancake = first.Copy(first.Transform.Parent);
            // No two lie exactly on each other.
            pancake.Transform.LocalPosition = new Vector3(MathF.Sin(i * 2.4f) * 9, i * Thickness, 0);
            pancakes.Add(pancake);
        }
        meter.SizeDelta = meter.SizeDelta with { Y = HeightOf(run.Details.GaugeMaxNum) + Top };
        foreach (var row in run.Boxes)
        {
            var made = box.Copy(box.Transform.Parent);
            made.Transform.LocalPosition = new Vector3(0, HeightOf(row.MeterNum), 0);
            var icon = made.Get<PancakeEventSmallBoxObject>()!;
            icon.SetParameter(row, 0);
            icon.Stage = run.State.GetStartPuzzleNum + row.MeterNum - run.State.ChallengeNum - 1;
            boxes[row.MeterNum] = made;
        }
    }

    static float HeightOf(int count) => (count - 1) * Thickness + Top;

    void SetGaugeNum(int count)
    {
        flagText.Words = $"{count}";
        var top = first.Transform.Parent!.LocalPosition.Y + HeightOf(count);
        flag.Transform.SetLocalPositionY(top + 70);
        steam.Transform.SetLocalPositionY(top);
        steam.SetActive(count > 0);
        fill.SizeDelta = fill.SizeDelta with { Y = count == 0 ? 0 : HeightOf(count) };
        foreach (var (number, icon) in boxes)
            icon.SetActive(number > count || number == reached);
    }

    /// <summary>The box that has just been reached leaves the meter. The answer is where it stood.</summary>
    public Vector3 TakeBox(int count)
    {
        boxes.Remove(count, out var taken);
        taken!.SetActive(false);
        return taken.Transform.Position;
    }

    /// <summary>Lets another pancake fall onto the pile.</summary>
    public IEnumerator<Wait> Add(int count)
    {
        reached = count;
        var pancake = pancakes[Math.Clamp(count, 1, pancakes.Count) - 1];
        flag.Object.SetActive(false);
        pancake.SetActive(true);
        pancake.Get<Animator>()!.Play("Fall");
        yield return Wait.Seconds(0.34f);
        animator.SetTrigger("Land");
        SetGaugeNum(count);
        yield return Wait.Seconds(0.3f);
        if (count >= pancakes.Count)
            yield break;
        flag.Object.SetActive(true);
        flag.Play("Fall");
        yield return Wait.Seconds(0.75f);
    }

    /// <summary>Butter and syrup for a pile that is complete.</summary>
    public IEnumerator<Wait> Complete()
    {
        topping.SetLocalPositionY(pancakes[^1].Transform.LocalPosition.Y + first.Transform.Parent!.LocalPosition.Y);
        animator.SetTrigger("Finish");
        yield return Wait.Seconds(1.5f);
    }
}
