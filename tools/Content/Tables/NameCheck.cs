/*
 * Collects the bare names of everything in the built content, then looks up each name that the
 * rows use. `Run` gives `Look` a function for each table that picks the names out of a record;
 * `Look` adds a Mistake for each one not found, and the finished list is returned. The content
 * must be built beforehand, because the sprite index is read from it.
 */
using Tavi.Engine;
using Tavi.MasterData;

namespace Tavi.Content.Tables;

/// <summary>
/// Rows name pictures, sounds and templates without their folders. What does not exist would only leave a gap, or a wait without end.
/// </summary>
static class NameCheck
{
    public static IReadOnlyList<Mistake> Run(TableSet tables, string built)
    {
        // Pictures come from the sprite index, the rest from the files themselves. Folder and
        // extension are dropped, so sounds/bell.ogg becomes "bell", and files of the same name in
        // different folders count as one. Upper and lower case must agree.
        var files = SpriteIndex.Read(File.ReadAllText(Path.Combine(built, SpriteIndex.File))).Select(static picture => picture.Path)
            .Concat(Files.In(built, ".wav", ".ogg", ".tpl", ".data").Select(static file => Path.ChangeExtension(file, null)))
            .Select(static path => Path.GetFileName(path)).ToHashSet();
        var mistakes = new List<Mistake>();
        Look<CharacterPatternDataBase.Pattern>(static row => [row.ID]);
        Look<CharacterPatternDataBase.FaceIcon>(static row => [row.ID]);
        Look<CharacterPatternDataBase.StandIcon>(static row => [row.ID]);
        Look<CharacterPatternDataBase.BustupIcon>(static row => [row.ID]);
        Look<ScenarioDataBase.ScenarioItem>(static row => [row.IconID, row.MissionIconID]);
        Look<SubScenarioDataBase.ScenarioData>(static row => [row.IconID]);
        Look<ScenarioProgressDataBase.ProgressData>(static row => [row.BgmID]);
        Look<CasefileDataBase.CasefileData>(static row => [row.SpriteID]);
        Look<AdventurePieceDataBase.SummaryData>(static row => [row.SpriteID, row.TemplateID]);
        Look<MainMenuKeyDataBase.KeyData>(static row => [row.SpriteID]);
        Look<MainMenuAlbumStillDataBase.AlbumStillData>(static row => [row.SpriteID]);
        Look<AchievementData>(static row => [row.AndroidAchievementID]);
        Look<EXItemDataBase.EXItem>(static row => [row.SpriteID]);
        Look<LoginBonusCharacterParameterDataBase.ParamData>(static row => [row.DataID]);
        Look<TutorialCharacterDataBase.CharaData>(static row => [row.FingerID]);
        // The picture's name is put together here, so no column holds it as it stands, and a
        // mistake is placed at the row's own line.
        Look<PancakeEventRewardBoxDataBase.BoxData>(static row => ["Box" + row.KeyWord]);
        Look<CutInPerformDataBase.PerformData>(static row =>
            [row.ChallengeSpriteID, row.SolveSpriteID, Voice(row.ChallengeVoiceID), Voice(row.SolveVoiceID)]);
        Look<PopUpMessageDataBase.FromPuzzleData>(static row => [Voice(row.VoiceID)]);
        Look<TitleCallVoiceData>(static row => [Voice(row.VoiceID)]);
        Look<SoundParameterDataBase.SoundParameter>(static row => [row.SoundName]);
        return mistakes;

        // An empty id stays empty, so that `Look` skips it instead of searching for "_JaJp" alone.
        static string Voice(string id) => id.Length > 0 ? id + "_JaJp" : "";

        // Empty names are left out. The line of a mistake is that of the column whose word equals
        // the name; where none does, LineOf gets "" and falls back to the row's line. A row made
        // by a scene is reported in that scene's file, others in the table's.
        void Look<T>(Func<T, string[]> names) where T : class
        {
            var layout = TableLayout.Of(typeof(T));
            foreach (var row in tables.Rows(layout))
                if (row.Record is T record)
                    foreach (var name in names(record).Where(name => name.Length > 0 && !files.Contains(name)))
                        mistakes.Add(new Mistake(row.File ?? TableSet.FileOf(layout),
                            row.LineOf(row.Words.FirstOrDefault(word => word.Value == name).Key ?? ""),
                            $"there is nothing named \"{name}\"{ContentTypes.Closest(name, files)}"));
        }
    }
}
