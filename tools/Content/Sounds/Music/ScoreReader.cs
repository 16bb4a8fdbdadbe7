/*
 * Works in two passes. The first goes through the lines and collects settings, parts and sections
 * with their bars, without making notes. The second, Play, lays the sections out in the order of
 * the form and lets one PartReader for each part turn the bars into notes. Mistakes from both
 * gather in one list and are thrown together at the end. The fields keep the state of one score,
 * so each text needs a reader of its own.
 */
using System.Security.Cryptography;
using System.Text;
using Tavi.Content.Sounds.Recipes;

namespace Tavi.Content.Sounds.Music;

/// <summary>
/// Reads a score: settings, parts, then sections with a line of bars for each part that plays, and the form in which sections follow
/// each other.
/// </summary>
sealed class ScoreReader(RecipeLibrary library, string path)
{
    /// <summary>
    /// Each takes its phrase and changes the score. Notes are made after all lines are read, so a
    /// setting holds for the whole piece wherever it stands.
    /// </summary>
    static readonly Dictionary<string, Action<Score, Phrase>> Settings = new()
    {
        ["tempo"] = static (score, said) => score.Tempo = said.Number(30, 240),
        ["swing"] = static (score, said) => score.Swing = said.Number(0.5, 0.75),
        ["loudness"] = static (score, said) => score.Loudness = said.Number(-30, 12),
        ["played"] = static (score, said) => score.PlayedAt = SoundReader.ReadPlayedAt(said),
        ["room"] = static (score, said) => score.Room = SoundReader.ReadRoom(said),
        ["meter"] = static (score, said) => score.Meter = ReadMeter(said),
        ["key"] = static (score, said) => score.Key = MusicKey.Read(said.Values)
            ?? throw said.Wrong("This is no key. Write a note and major, minor or dorian: key G major."),
        ["once"] = static (score, said) =>
        {
            said.Expect(0);
            score.Loops = false;
        }
    };

    static readonly Dictionary<string, Action<Part, Phrase>> PartSettings = new()
    {
        ["volume"] = static (part, said) => part.Volume = (float)said.Number(0, 3),
        ["pan"] = static (part, said) => part.Pan = (float)said.Number(-1, 1),
        ["room"] = static (part, said) => part.Room = (float)said.Number(0, 5),
        ["strum"] = static (part, said) => part.Strum = said.Number(0, 0.2),
        ["from"] = static (part, said) => part.From = said.Words is [_, var name] && NoteName.TryRead(name, out var note)
            ? note
            : throw said.Wrong("Write the lowest note of its chords: from C3.")
    };

    readonly string file = path + ".mus";
    /// <summary>
    /// Shared with every PartReader and ChordLine, which add to it directly.
    /// </summary>
    readonly List<Mistake> mistakes = [];
    readonly List<Section> sections = [];

    /// <summary>Who may have bars. A part that is not sound yet counts as well, so that its bars are no mistakes of their own.</summary>
    readonly HashSet<string> names = [Section.Chords];
    /// <summary>
    /// Band names its dice after this name and the part's, so it has a say in how a piece is
    /// played.
    /// </summary>
    readonly Score score = new() { Name = path };
    /// <summary>
    /// Kept as it was said until Play, since it may name sections that come further down. A later
    /// form replaces an earlier one.
    /// </summary>
    Phrase? form;

    /// <exception cref="RecipeException">There are mistakes.</exception>
    public (Score Score, string Key) Read(string text)
    {
        // Every line is tried by itself, so one mistake does not hide those in the lines after it.
        foreach (var (number, line) in RecipeText.Lines(text))
            RecipeText.Try(mistakes, () =>
            {
                if (line.Contains('|'))
                    ReadBars(number, line);
                else
                    ReadSetting(RecipeText.Phrases(file, number, line));
            });
        if (sections.Count == 0)
            mistakes.Add(new Mistake(file, 1, "There is no music yet. Begin a part of the piece with \"section A\"."));
        // Runs even after mistakes in the lines, so that those in the notes are told in the same
        // go.
        RecipeText.Try(mistakes, Play);
        if (mistakes.Count > 0)
            throw new RecipeException(mistakes);
        // The key covers the text and the keys of the instruments, in the order of the parts: a
        // change to either gives another key.
        var key = string.Join('\n', score.Parts.Select(static part => part.Instrument.Key).Prepend(text));
        return (score, Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(key))));
    }

    /// <summary>
    /// 6/8 becomes six beats of an eighth, a bar of three quarter notes.
    /// </summary>
    static Meter ReadMeter(Phrase said)
        => said.Words is [_, var meter] && meter.Split('/') is [var beats, var note]
            && int.TryParse(beats, out var count) && int.TryParse(note, out var length)
            && count is > 0 and <= 16 && length is 2 or 4 or 8
            ? new Meter(count, length)
            : throw said.Wrong("Write the beats of a bar and their note: meter 3/4.");

    void ReadSetting(Phrase[] said)
    {
        var first = said[0];
        switch (first.Name)
        {
            case "part":
                ReadPart(said);
                break;
            case "section":
                first.Expect(1);
                if (sections.Any(section => section.Name == first.Words[1]))
                    throw first.Wrong($"There is a section {first.Words[1]} already. Give this one another name.");
                // The newest section is the one that receives the bars below it.
                sections.Add(new Section(first.Words[1]));
                break;
            case "form":
                form = first;
                break;
            default:
                foreach (var one in said)
                    if (Settings.TryGetValue(one.Name, out var apply))
                        apply(score, one);
                    else
                        throw one.Wrong($"\"{one.Name}\" says nothing about a piece."
                            + RecipeText.Nearest(one.Name, [.. Settings.Keys, "part", "section", "form"]) + " Bars stand between | signs.");
                break;
        }
    }

    void ReadPart(Phrase[] said)
    {
        said[0].Expect(2);
        var (name, instrument) = (said[0].Words[1], said[0].Words[2]);
        // The name is taken before the instrument is looked up, so a part that fails further down
        // still owns its bars. The name of the chord line is in the set from the start and cannot
        // be used.
        if (!names.Add(name))
            throw said[0].Wrong($"The name {name} is taken. Give this part another.");
        var part = new Part
        {
            Name = name,
            Instrument = library.Instrument(instrument)
                ?? throw said[0].Wrong($"There is no instrument \"{instrument}\".{RecipeText.Nearest(instrument, library.InstrumentNames)}")
        };
        foreach (var one in said.Skip(1))
            if (PartSettings.TryGetValue(one.Name, out var apply))
                apply(part, one);
            else
                throw one.Wrong($"\"{one.Name}\" says nothing about a part.{RecipeText.Nearest(one.Name, PartSettings.Keys)}");
        // Reached only when all settings were right. A part that failed gets no PartReader, and
        // its bars are passed over.
        score.Parts.Add(part);
    }

    /// <summary>Reads "flute | C5 E5 G5 E5 | F5 - |".</summary>
    void ReadBars(int number, string line)
    {
        // "flute | C5 | F5 |" gives "flute", "C5", "F5" and an empty piece. The first is the name,
        // the empty last one shows that the line is closed, and those between are the bars.
        var pieces = line.Split('|', StringSplitOptions.TrimEntries);
        var name = pieces[0];
        var here = new Phrase(file, number, [name]);
        if (sections.Count == 0)
            throw here.Wrong("These bars belong to no section. Write \"section A\" above them.");
        if (!names.Contains(name))
            throw here.Wrong($"There is no part \"{name}\".{RecipeText.Nearest(name, names)}");
        if (pieces[^1] != "")
            throw here.Wrong("The last bar is open. Close it with |.");
        // A second line of the same name in a section goes on where the first stopped.
        if (!sections[^1].Lines.TryGetValue(name, out var bars))
            sections[^1].Lines[name] = bars = [];
        foreach (var piece in pieces[1..^1])
        {
            // Spaces around brackets make them signs of their own: "(C5 E5)" becomes four.
            var signs = RecipeText.Words(piece.Replace("(", " ( ").Replace(")", " ) "));
            // The same bar is entered again, so a mistake in it points to the line where it was
            // written out.
            if (signs is ["%"])
                bars.Add(bars.Count > 0 ? bars[^1] : throw here.Wrong("% repeats the bar before it, and there is none."));
            else
                bars.Add(signs.Length > 0 ? new Bar(file, number, signs) : throw here.Wrong("A bar is empty. Write . for silence."));
        }
    }

    void Play()
    {
        // Without sections this would be true of every part, and that mistake is already told.
        foreach (var part in score.Parts)
            if (sections.Count > 0 && sections.All(section => !section.Lines.ContainsKey(part.Name)))
                mistakes.Add(new Mistake(file, 1, $"The part {part.Name} never plays. Give it bars, or take it away."));
        string[] order = form is null ? [.. sections.Select(static section => section.Name)] : form.Words[1..];
        // One reader for each part through the whole piece: loudness and sounding notes go on from
        // section to section.
        var players = score.Parts.ToDictionary(static part => part.Name, part => new PartReader(score, part, mistakes));
        foreach (var name in order)
        {
            // Only a form can name a section that does not exist; without one the names come from
            // the sections themselves.
            var section = sections.Find(section => section.Name == name)
                ?? throw form!.Wrong(
                    $"There is no section {name}.{RecipeText.Nearest(name, sections.Select(static section => section.Name))}");
            Play(section, players);
            // Moves on only after the section is played, because its chords and bars take this
            // value as their beginning.
            score.Beats += section.Bars * score.Meter.Bar;
        }
        // Must wait for the last section, as a way to another loudness may cross from one into the
        // next.
        foreach (var player in players.Values)
            player.Finish();
    }

    void Play(Section section, Dictionary<string, PartReader> players)
    {
        // Shorter lines are repeated, so they must fit a whole number of times: 2 bars play four
        // times in a section of 8, while 3 are a mistake.
        foreach (var (name, bars) in section.Lines)
            if (section.Bars % bars.Count != 0)
                throw bars[^1].Wrong(
                    $"{name} has {bars.Count} bars, which do not fill the {section.Bars} bars of section {section.Name}. "
                        + "Add or take away some.");
        // Made anew each time the section comes, since it remembers the beat at which this turn
        // starts.
        var chords = new ChordLine(score, section, mistakes);
        foreach (var (name, player) in players)
            if (section.Lines.TryGetValue(name, out var bars))
                for (var i = 0; i < section.Bars; i++)
                    player.Read(bars[i % bars.Count], score.Beats + i * score.Meter.Bar, chords);
            else
                player.Rest();
    }
}
