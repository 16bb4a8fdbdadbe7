namespace Tavi.Adventure;

/// <summary>The stretches of a visit to the adventure; exactly one runs.</summary>
public enum SequenceType
{
    None = 0, StartUpAdv = 1, Setting = 2, SetPart = 3, OnPart = 4, EndScenario = 5, EndAdv = 6, StopProgress = 7
}
