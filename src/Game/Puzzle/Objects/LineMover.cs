using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>Leads a point along straight lines at one speed. Its owner moves it once a frame.</summary>
public sealed class LineMover
{
    readonly Framework.Timer timer = new();
    readonly List<Vector3> points = [];
    float length;

    /// <summary>Where the point is now.</summary>
    public Vector3 Position { get; set; }

    /// <summary>On its way.</summary>
    public bool IsEnable => timer.IsEnable;

    /// <summary>Multiplies the speed.</summary>
    public float TimeScale { get => timer.TimerScale; set => timer.TimerScale = value; }

    /// <summary>Adds a corner to the way, unless the point is on it already.</summary>
    public void AddPoint(Vector3 nextPoint)
    {
        if (!IsEnable)
            points.Add(nextPoint);
    }

    /// <summary>Sets out from the first corner.</summary>
    public void Start(float totalTime)
    {
        length = points.Zip(points.Skip(1), Vector3.Distance).Sum();
        timer.SetAction(() => Position = points.Count > 0 ? points[^1] : Position);
        timer.Start(totalTime);
    }

    public void Update()
    {
        timer.Update();
        if (IsEnable)
            Position = At(timer.Progress * length);
    }

    /// <summary>Stops and forgets the way.</summary>
    public void ClearPoint()
    {
        timer.Stop();
        points.Clear();
    }

    Vector3 At(float way)
    {
        for (var i = 1; i < points.Count; i++)
        {
            var line = Vector3.Distance(points[i - 1], points[i]);
            if (way < line)
                return Vector3.Lerp(points[i - 1], points[i], way / line);
            way -= line;
        }
        return points.Count > 0 ? points[^1] : Position;
    }
}
