namespace Tavi.Adventure;

/// <summary>A line that somebody may say once.</summary>
/// <param name="SpriteID">The speaker's face.</param>
public sealed record PopUpMessage(ePopUpMessageTriggerType Type, string SpriteID, string TextID, string CharaID, string VoiceID = "");
