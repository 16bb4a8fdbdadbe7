/*
 * Turns a .voice file into a Speech and a key made from the text that was read. Each line goes one
 * of three ways: "say" adds syllables, "speaker" reads that speaker's file into the same Speech,
 * and other names are looked up in Settings. Mistakes in the lines gather in one list, which Read
 * throws as a whole at the end. The list and the key are not cleared between calls, so use a new
 * reader for each Read.
 */
using System.Security.Cryptography;
using System.Text;
using Tavi.Content.Sounds.Recipes;

namespace Tavi.Content.Sounds.Voices;

/// <summary>
/// Reads what a speaker says: "say wa-NA-ri, yu-la!" Capitals are stressed, ~ makes a syllable longer, and each group ends in , . ? or !
/// </summary>
sealed class SpeechReader(string folder)
{
    /// <summary>Where the speakers lie, each with its own voice; what is said may change it.</summary>
    public const string Speakers = "Sound/Speakers";

    /// <summary>
    /// Each entry overwrites its value, so the later line wins: a setting below the speaker line
    /// changes that voice, while one above it is lost if the speaker's file sets it too.
    /// </summary>
    static readonly Dictionary<string, Action<Speech, Phrase>> Settings = new()
    {
        ["pitch"] = static (speech, said) => speech.Pitch = said.Number(60, 700),
        ["pace"] = static (speech, said) => speech.Pace = said.Number(1, 15),
        ["size"] = static (speech, said) => speech.Size = said.Number(0.6, 1.5),
        ["melody"] = static (speech, said) => speech.Melody = said.Number(0, 24),
        ["breath"] = static (speech, said) => speech.Breath = said.Number(0, 1),
        ["loudness"] = static (speech, said) => speech.Loudness = said.Number(-30, 12),
        ["room"] = static (speech, said) => speech.Room = SoundReader.ReadRoom(said),
        ["played"] = static (speech, said) => speech.PlayedAt = SoundReader.ReadPlayedAt(said)
    };

    static readonly Dictionary<char, Ending> Endings = new()
    {
        [','] = Ending.Pause, ['.'] = Ending.Calm, ['?'] = Ending.Question, ['!'] = Ending.Cry
    };

    readonly List<Mistake> mistakes = [];
    readonly StringBuilder key = new();

    /// <exception cref="RecipeException">There are mistakes.</exception>
    public (Speech Speech, string Key) Read(string path)
    {
        var speech = new Speech();
        ReadFile(speech, path + ".voice");
        // A speaker's own file may hold settings alone. Elsewhere silence is a mistake, but it is
        // named only when nothing else is wrong.
        if (speech.Syllables.Count == 0 && mistakes.Count == 0 && !path.StartsWith(Speakers))
            mistakes.Add(new Mistake(path + ".voice", 1, "Nothing is said. Add \"say la-li-lo!\"."));
        return mistakes.Count == 0
            ? (speech, Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(key.ToString()))))
            : throw new RecipeException(mistakes);
    }

    void ReadFile(Speech speech, string file)
    {
        var text = File.ReadAllText(Path.Combine(folder, file));
        // A speaker's file passes through here as well, so a change in its text also gives another
        // key.
        key.Append(text);
        foreach (var (number, line) in RecipeText.Lines(text))
            RecipeText.Try(mistakes, () => Read(speech, new Phrase(file, number, RecipeText.Words(line))));
    }

    void Read(Speech speech, Phrase said)
    {
        if (said.Name == "say")
            speech.Syllables.AddRange(said.Words.Skip(1).SelectMany(word => ReadWord(word, said)));
        else if (said.Name == "speaker")
        {
            said.Expect(1);
            var file = $"{Speakers}/{said.Words[1]}.voice";
            if (!File.Exists(Path.Combine(folder, file)))
                throw said.Wrong($"Nobody knows {said.Words[1]}. Describe the voice in content/{file}."
                    + RecipeText.Nearest(said.Words[1],
                        Content.Files.In(Path.Combine(folder, Speakers)).Select(Path.GetFileNameWithoutExtension)!));
            // Its lines act as if they stood here, but their mistakes carry the name and line
            // numbers of the speaker's file.
            ReadFile(speech, file);
        }
        else if (Settings.TryGetValue(said.Name, out var apply))
            apply(speech, said);
        else
            throw said.Wrong(
                $"\"{said.Name}\" says nothing about a voice.{RecipeText.Nearest(said.Name, [.. Settings.Keys, "say", "speaker"])}");
    }

    static IEnumerable<Syllable> ReadWord(string word, Phrase said)
    {
        // The word must not be empty. Without a mark at its end it gets None, the enum's zero
        // value; "wa-NA-ri," gives None, None and Pause.
        var ending = Endings.GetValueOrDefault(word[^1]);
        var parts = word.TrimEnd([.. Endings.Keys]).Split('-');
        return parts.Select((part, i) => ReadSyllable(part, i == parts.Length - 1 ? ending : Ending.None, said));
    }

    static Syllable ReadSyllable(string text, Ending ending, Phrase said)
    {
        var plain = text.Replace("~", "").ToLowerInvariant();
        // An n on its own does not count as a hum; it stays in place and is refused below, as it
        // is no vowel.
        var isHummed = plain.Length > 1 && plain[^1] == 'n';
        var open = isHummed ? plain[..^1] : plain;
        // The length is checked first because open[^1] needs a character; the gap in "la--lo" ends
        // here. "shin" leaves "shi", which is sh and i, and a lone vowel skips the look-up of
        // consonants.
        if (open.Length == 0 || !Phonemes.Vowels.ContainsKey(open[^1]) || open.Length > 1 && !Phonemes.Consonants.ContainsKey(open[..^1]))
            throw said.Wrong(
                $"\"{text}\" is no syllable. Write one of {string.Join(' ', Phonemes.Consonants.Keys)} or nothing, "
                    + "then a vowel, then n or nothing: la, o, shin.");
        // One capital anywhere is enough for stress, and each ~ adds one usual length, so "la~~"
        // has Length 3.
        return new Syllable(open[..^1], open[^1], isHummed, text.Any(char.IsUpper), 1 + text.Count(static letter => letter == '~'), ending);
    }
}
