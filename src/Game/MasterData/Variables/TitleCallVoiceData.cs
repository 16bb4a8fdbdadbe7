namespace Tavi.MasterData;

/// <summary>Who may call out the game's title, and from which point of the story on.</summary>
[Table("TitleCallVoiceData")]
public sealed record TitleCallVoiceData(string ID, string CharacterID, string VoiceID, int Season, int File, int Episode);
