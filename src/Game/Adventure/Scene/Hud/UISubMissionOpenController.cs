using System.Globalization;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>The side missions; a mark tells how many wait.</summary>
public sealed class UISubMissionOpenController : BaseNormalUIAdventure
{
    [Part("Badge")] readonly SceneObject badge = null!;
    [Part("Badge/Count")] readonly Text count = null!;

    public override void CheckParameter()
    {
        var waiting = UISubMission.CountNew();
        badge.SetActive(waiting > 0);
        count.Words = waiting.ToString(CultureInfo.InvariantCulture);
    }

    protected override void OnTap() => Open(ePopupUIType.SubMissionDialog);
}
