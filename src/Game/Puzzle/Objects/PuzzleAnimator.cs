namespace Tavi.Puzzle;

/// <summary>Plays states and knows whether the one it played last has come to its end.</summary>
public sealed class PuzzleAnimator(Animator animator)
{
    public Animator Animator { get; } = animator;

    public int StateNameHash { get; set; }

    public bool Enabled { get => Animator.Enabled; set => Animator.Enabled = value; }

    public void Play(string stateName) => Play(Animator.Hash(stateName));

    public void Play(int stateNameHash)
    {
        StateNameHash = stateNameHash;
        Animator.Play(stateNameHash);
    }

    public bool IsFinished => Animator.StateHash == StateNameHash && Animator.NormalizedTime >= 1;
}
