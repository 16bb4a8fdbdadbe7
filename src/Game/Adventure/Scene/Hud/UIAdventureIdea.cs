using System.Globalization;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>The ideas, which missions cost; a tap explains where they come from.</summary>
public sealed class UIAdventureIdea : BaseParameterCounter
{
    const int Most = 9999;

    [Part("Count")] readonly Text text = null!;

    int number;

    protected override void OnCreate()
    {
        base.OnCreate();
        NumUpdate();
    }

    protected override void OnTap() => Open(ePopupUIType.GameCycle);

    public void NumUpdate() => Write(ParameterManager.Instance.GetSparkleNum());

    /// <summary>Some are flying off to a mission.</summary>
    public void SubNum(int nSubNum) => Write(number - nSubNum);

    void Write(int value)
    {
        number = value;
        text.Words = value > Most ? $"{Most}+" : value.ToString(CultureInfo.InvariantCulture);
    }
}
