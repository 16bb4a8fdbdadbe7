namespace Tavi.Engine;

/// <summary>The passes over components within a frame.</summary>
[Flags]
internal enum Phases : byte
{
    None = 0, First = 1, Fixed = 2, Frame = 4, Animate = 8, Late = 16
}

/// <summary>
/// Who is to be stepped, by declared order and age. Only running components that override a step stand here.
/// Whoever begins to run during a pass joins from the next one on; whoever ceases is passed over and cleared away later.
/// </summary>
internal sealed class StepLists(Clock clock)
{
    readonly StepList first = new(clock, Phases.First, static c => c.RunFirstFrame(), nameof(Component.OnFirstFrame));
    readonly StepList fixedSteps = new(clock, Phases.Fixed, static c => c.OnFixedStep(), nameof(Component.OnFixedStep));
    readonly StepList frames = new(clock, Phases.Frame, static c => c.OnFrame(), nameof(Component.OnFrame));
    readonly StepList animations = new(clock, Phases.Animate, static c => c.OnAnimate(), nameof(Component.OnAnimate));
    readonly StepList lates = new(clock, Phases.Late, static c => c.OnLateFrame(), nameof(Component.OnLateFrame));

    public void Enter(Component component)
    {
        if (!component.FirstFrameDone && component.Type.Has(Callbacks.FirstFrame))
            first.Enter(component);
        if (component.Type.Has(Callbacks.FixedStep))
            fixedSteps.Enter(component);
        if (component.Type.Has(Callbacks.Frame))
            frames.Enter(component);
        if (component.Type.Has(Callbacks.Animate))
            animations.Enter(component);
        if (component.Type.Has(Callbacks.LateFrame))
            lates.Enter(component);
    }

    public void RunFirstFrames()
    {
        while (first.HasNewcomers)
            first.RunOnce();
    }

    public void RunFixed()
    {
        // A component's first-frame callback comes before any of its steps.
        RunFirstFrames();
        fixedSteps.Run();
    }

    public void RunFrames()
    {
        RunFirstFrames();
        frames.Run();
    }

    public void RunAnimations() => animations.Run();

    public void RunLate()
    {
        RunFirstFrames();
        lates.Run();
    }

    sealed class StepList(Clock clock, Phases phase, Action<Component> step, string name)
    {
        static readonly Comparison<Component> ByOrderAndAge =
            static (a, b) => a.Type.Order != b.Type.Order ? a.Type.Order.CompareTo(b.Type.Order) : a.Id.CompareTo(b.Id);

        readonly List<Component> newcomers = [];
        readonly List<Component> members = [];

        public bool HasNewcomers => newcomers.Count > 0;

        public void Enter(Component component)
        {
            if ((component.ListedIn & phase) != 0)
                return;
            component.ListedIn |= phase;
            newcomers.Add(component);
        }

        public void Run()
        {
            Admit();
            var stale = 0;
            for (var i = 0; i < members.Count; i++)
            {
                clock.IsInTempo = members[i].FollowsTempo;
                // Who slept and woke up within this pass has not been told its first frame yet.
                members[i].RunFirstFrame();
                if (!members[i].IsRunning)
                    stale++;
                else if (!clock.IsInTempo || clock.HeldBy is not { } holder || holder == members[i])
                    members[i].Guard(step, name);
            }
            clock.IsInTempo = false;
            if (stale > 0)
                Clear();
        }

        /// <summary>Steps everyone and forgets them. Who sleeps when its turn comes may enter anew.</summary>
        public void RunOnce()
        {
            Admit();
            foreach (var component in members)
            {
                component.ListedIn &= ~phase;
                if (component.IsRunning)
                    component.Guard(step, name);
            }
            members.Clear();
        }

        void Admit()
        {
            if (newcomers.Count == 0)
                return;
            newcomers.Sort(ByOrderAndAge);
            var inOrder = members.Count == 0 || ByOrderAndAge(members[^1], newcomers[0]) < 0;
            members.AddRange(newcomers);
            newcomers.Clear();
            if (!inOrder)
                members.Sort(ByOrderAndAge);
        }

        void Clear()
        {
            var kept = 0;
            for (var i = 0; i < members.Count; i++)
            {
                var component = members[i];
                if (component.IsRunning)
                    members[kept++] = component;
                else
                    component.ListedIn &= ~phase;
            }
            members.RemoveRange(kept, members.Count - kept);
        }
    }
}
