/*
 * Turns the text of one scene into a SceneScript: Lua that stays on the line it came from, texts
 * in two languages, rows for cut-ins, and the ids the scene needs. The static Read lets SceneLine
 * build a tree from the indents, then walks it from top to bottom and runs each line inside the
 * inherited Try. By its beginning or its colon a line goes to plain Lua, Ask, Say or Direct, which
 * look words up in SceneWords and throw a FormatException for what they cannot read. Faces,
 * callers and the last speaker carry over from line to line, so the order of reading matters and
 * one reader serves one scene.
 */
using System.Globalization;
using Tavi.Content.Tables;
using Tavi.Engine;
using Tavi.MasterData;

namespace Tavi.Content.Scenes;

/// <summary>
/// Reads a scene as its writer sees it. "Lily happy: words" is said, and the same in Japanese stands below, further in. A line without
/// a colon directs. <c>docs/scenes.md</c> tells it all.
/// </summary>
sealed class SceneReader : ContentReader
{
    const int MostAnswers = 3;
    /// <summary>
    /// The space at the end is part of the match, so "shower: x" is no picture, and the constant's
    /// length tells where the rest begins.
    /// </summary>
    const string CutInWords = "cut in ", PictureWords = "show ", PointWords = "point at ";

    /// <summary>Its keywords stand on one page, so the scene has to know them beforehand.</summary>
    const string Memo = "memo";

    /// <summary>From a drawing to the same face in the next pose.</summary>
    const int PoseStep = 10;

    readonly string id, casefile;
    readonly SceneWords words;
    readonly IReadOnlyDictionary<string, CharacterDataBase.CharacterItem> people;
    readonly SceneScript script = new();
    /// <summary>
    /// By person ID, the number of the drawing set last. It stays until another look replaces it;
    /// whoever is missing here has "0".
    /// </summary>
    readonly Dictionary<string, string> faces = [];
    /// <summary>
    /// IDs of people who were handed to a direction as a "person". Until "hang up", Face asks for
    /// their drawings as "caller" instead of "person".
    /// </summary>
    readonly HashSet<string> calling = [];
    /// <summary>
    /// Set by Say and CutIn, read by Drawing for the next question.
    /// </summary>
    string lastSpeaker = "";

    SceneReader(
        string file, SceneWords words, IReadOnlyDictionary<string, CharacterDataBase.CharacterItem> people, List<Mistake> mistakes)
        : base(file, mistakes)
    {
        (this.words, this.people) = (words, people);
        id = Path.GetFileNameWithoutExtension(file);
        // S001_F000_E010.scene gives the id S001_F000_E010 and the casefile S001_F000, which
        // SceneWords.Find puts in place of {casefile}.
        casefile = string.Join('_', id.Split('_').Take(2));
    }

    /// <param name="people">By the names that players read in English.</param>
    public static SceneScript Read(
        string file, string text, SceneWords words, IReadOnlyDictionary<string, CharacterDataBase.CharacterItem> people,
        List<Mistake> mistakes)
    {
        var reader = new SceneReader(file, words, people, mistakes);
        reader.Read(SceneLine.Read(file, text, mistakes));
        return reader.script;
    }

    void Read(IEnumerable<SceneLine> lines)
    {
        // Lines below a lua line or an answer come back here too, and so get a Try with their own
        // number.
        foreach (var line in lines)
            Try(line.Number, () => Read(line));
    }

    void Read(SceneLine line)
    {
        // The order of these tests matters: Lua code and questions may hold ": " themselves and
        // would otherwise be taken for something said. The colon needs a space behind it and
        // something before it, so "Lily:" alone is not said and falls to the last two cases.
        if (line.Text.StartsWith("lua ", StringComparison.Ordinal))
        {
            // What stands below is read as ordinary scene lines and follows this code, so "lua if
            // x then" can hold spoken lines until a later "lua end".
            script.Add(line.Number, line.Text[4..]);
            Read(line.Below);
        }
        else if (line.Text == "ask" || line.Text.StartsWith("ask ", StringComparison.Ordinal))
            Ask(line);
        else if (line.Text.IndexOf(": ", StringComparison.Ordinal) is > 0 and var colon)
            Say(line, line.Text[..colon], line.Text[(colon + 2)..].Trim());
        else if (line.Below.Count > 0)
            throw new FormatException("nothing can stand below this line; were words to be said? Then they follow a colon");
        else
            Direct(line);
    }

    // ---- what is said

    void Say(SceneLine line, string speaker, string english)
    {
        // No line below passes here as well; Text refuses that later with a message of its own.
        if (line.Below.Count > 1 || line.Below is [{ Below.Count: > 0 }])
            throw new FormatException("only the Japanese words stand below what is said");
        if (words.Writings.Contains(speaker))
        {
            // Text gives the id in quotes, ready for the Lua call. Need takes it bare, because
            // SceneScript.Write sets the quotes itself.
            var text = Text(line, english, speaker);
            if (speaker == Memo)
                script.Need(line.Number, Memo, text.Trim('"'));
            script.Add(line.Number, $"{speaker}({text})");
            return;
        }
        // This and "point at" are tested before Subject, which would look for somebody called
        // "cut" or "point".
        if (speaker.StartsWith(CutInWords, StringComparison.Ordinal))
        {
            CutIn(line, speaker[CutInWords.Length..], english);
            return;
        }
        if (speaker.StartsWith(PointWords, StringComparison.Ordinal))
        {
            var part = Argument(line.Number, PointWords.Trim(), "part", speaker[PointWords.Length..]);
            script.Add(line.Number, $"point_at({string.Join(", ", part)}, {Text(line, english, "explain")})");
            return;
        }
        var manner = Subject(speaker, out var person, out var name);
        var isThought = false;
        string? pose = null;
        // Voices are tried before faces and poses, so a word known as both counts as a voice. Its
        // call is added during the loop and therefore runs before say or think on the same line of
        // Lua.
        foreach (var word in manner)
            if (word == "thinks")
                isThought = true;
            else if (words.Find("voice", word, casefile) is [var voice])
                Voice(line.Number, person.ID, voice);
            else if (!TryLook(person.ID, word, ref pose))
                throw Unknown("people cannot be", word, ["thinks", .. words.NamesOf("face"), .. words.NamesOf("pose"),
                    .. words.NamesOf("voice")]);
        // With no other word beside it, "thinks" also brings the look "thinking". The result is
        // dropped, so it is no mistake if that look does not exist; "Lily happy thinks" keeps the
        // happy face.
        if (isThought && manner is ["thinks"])
            TryLook(person.ID, "thinking", ref pose);
        if (isThought)
        {
            // "Hm." becomes "(Hm.)", and "うん。" becomes "（うん）" without its full stop. Missing
            // Japanese stays missing, so Text still refuses the line.
            var japanese = line.Below.Select(static below => below with { Text = $"（{below.Text.TrimEnd('。')}）" });
            (english, line) = ($"({english})", line with { Below = [.. japanese] });
        }
        lastSpeaker = person.ID;
        script.Add(line.Number,
            $"{(isThought ? "think" : "say")}(\"{person.ID}\", {Face(line.Number, person.ID)}, "
                + $"{Text(line, english, name)}, \"{person.NameID}\")");
    }

    /// <summary>"cut in Lily: The answer!", or "cut in Lily asks: The riddle?"</summary>
    void CutIn(SceneLine line, string who, string english)
    {
        var isRiddle = Subject(who, out var person, out _) switch
        {
            [] => false,
            ["asks"] => true,
            [var word, ..] => throw Unknown("people cannot cut in and be", word, ["asks"])
        };
        var text = Text(line, english, "cutin");
        // The row is named after its text: S001_F000_E010_05_CUTIN gives
        // CUTIN_S001_F000_E010_05_CUTIN. The kind is also the beginning of the column names below,
        // so a riddle fills ChallengeTextID and a solution SolveTextID.
        var (row, kind) = ("CUTIN_" + text.Trim('"'), isRiddle ? "Challenge" : "Solve");
        script.CutIns.Add(new SourceRow(line.Number, new Dictionary<string, string>
        {
            ["ID"] = row,
            ["CharacterID"] = person.ID,
            [kind + "SpriteID"] = $"CCSI_{person.ID[^4..]}_{(isRiddle ? "0000" : "0001")}",
            [kind + "TextID"] = text.Trim('"'),
            [kind + "VoiceID"] = $"VO_{person.ID}_{words.Find("voice", isRiddle ? "asks" : "aha", casefile)![0]}",
            [kind + "AnimationTriggerName"] = kind
        }));
        lastSpeaker = person.ID;
        script.Add(line.Number, $"cut_in(\"{row}\", {(isRiddle ? 0 : 1)})");
    }

    /// <summary>Makes a text of a line and what stands below it, and gives its id.</summary>
    string Text(SceneLine line, string english, string speaker)
    {
        if (line.Below.Count == 0)
            throw new FormatException("the Japanese words are missing: they stand on the next line, further in");
        // The number counts the texts of the scene: the third, said by Lily Wren in
        // S001_F000_E010, is S001_F000_E010_03_LILY_WREN. A text put in earlier shifts the ids of
        // those after it, so the order in which callers come here counts.
        var text = $"{id}_{script.Texts.Count + 1:00}_{speaker.ToUpperInvariant().Replace(' ', '_')}";
        script.Texts.Add(TextSource.Row(line.Number, text, english, line.Below[0].Text));
        return SceneScript.Quote(text);
    }

    /// <summary>The drawing that shows somebody's face as it is now.</summary>
    string Face(int line, string person)
    {
        // Asking for a face also notes it as needed, so code that shows one has to take its number
        // from here. The single space between person and face is where SceneScript splits them
        // into a pair.
        var face = faces.GetValueOrDefault(person, "0");
        script.Need(line, calling.Contains(person) ? "caller" : "person", $"{person} {face}");
        return face;
    }

    /// <summary>A face brings a pose of its own; one that is named beside it takes that one's place.</summary>
    bool TryLook(string person, string word, ref string? pose)
    {
        // A word that is neither face nor pose changes nothing and gives false; the caller decides
        // whether that is a mistake.
        if (words.Find("face", word, casefile) is [var face])
            faces[person] = face;
        else if (words.Find("pose", word, casefile) is [var named])
            pose = named;
        else
            return false;
        // The face gives only its last digit: face 23 with pose 40 makes 43. The caller keeps the
        // pose for the whole line, so "happy sitting" and "sitting happy" end alike. A pose alone
        // keeps the last digit of the face before it.
        if (pose is not null)
            faces[person] = (Number(pose) + Number(faces.GetValueOrDefault(person, "0")) % PoseStep).ToString(CultureInfo.InvariantCulture);
        return true;

        static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
    }

    void Voice(int line, string person, string voice)
    {
        // Voice ids carry the person's ID, so the same word leads to another recording for each
        // speaker.
        voice = $"VO_{person}_{voice}";
        script.Need(line, "voice", $"{person} {voice}");
        script.Add(line, $"voice(\"{person}\", \"{voice}\")");
    }

    /// <summary>
    /// "ask What now?" and, further in, the answers, each with what follows it. Every text has its Japanese words below, further in.
    /// </summary>
    void Ask(SceneLine line)
    {
        var title = "\"\"";
        var answers = line.Below;
        // Lines come trimmed, so whatever is longer than "ask " holds a question. A bare "ask"
        // keeps the empty Lua string as its title.
        if (line.Text.Length > 4)
        {
            // An answer has its Japanese below it, so a first line with nothing below is taken for
            // the question's own Japanese. Text reads it as line.Below[0], and the slice then
            // removes it from the answers.
            if (answers is not [{ Below.Count: 0 }, ..])
                throw new FormatException("the question's Japanese words are missing: they stand on the next line, further in");
            title = Text(line, line.Text[4..].Trim(), "ask");
            answers = answers[1..];
        }
        if (answers.Count is < 2 or > MostAnswers)
            throw new FormatException($"a question has two to {MostAnswers} answers, which stand below it, further in");
        // Plain answers add nothing here, so the counts reveal a mixture. With one value to a
        // picture, one picture beside one plain answer is refused, and so are three pictures.
        var pictures = answers.SelectMany(Picture).ToList();
        if (pictures.Count > 0 && (pictures.Count != answers.Count || pictures.Count != 2))
            throw new FormatException("only two answers can be pictures, and then both are");
        // This is still a query: the texts are made and numbered when ToList runs below, after the
        // question's own text. Going through it twice would make them twice.
        var texts = pictures.Count > 0
            ? answers.Select(answer => Text(answer, answer.Text[(answer.Text.IndexOf(": ", StringComparison.Ordinal) + 2)..], "picture"))
            : answers.Select(answer => Text(answer, answer.Text, "answer"));
        script.Add(line.Number, $"local answer = {(pictures.Count > 0 ? "ask_pictures" : "ask")}({string.Join(", ",
            [$"\"{Drawing(line.Number)}\"", title, .. pictures, .. texts.ToList()])})");
        // Choices count from 1 in the Lua. Below[0] is the answer's Japanese, which Text has
        // already insisted on, so the slice holds what follows the choice and may be empty.
        foreach (var (number, answer) in answers.Index())
        {
            script.Add(answer.Number, $"{(number == 0 ? "if" : "elseif")} answer == {number + 1} then");
            Read(answer.Below[1..]);
        }
        // Closes the branches behind the code of the deepest last line, so that the last answer
        // lies wholly inside. If a nested question ends on that line, its "end" was added first,
        // which gives "end end".
        script.Add(LastLine(answers[^1]), "end");

        static int LastLine(SceneLine from) => from.Below.Count == 0 ? from.Number : LastLine(from.Below[^1]);
    }

    /// <summary>"show crumb: A crumb" is an answer that can be seen.</summary>
    IEnumerable<string> Picture(SceneLine answer) =>
        answer.Text.StartsWith(PictureWords, StringComparison.Ordinal)
            && answer.Text.IndexOf(": ", StringComparison.Ordinal) is > 0 and var colon
            ? Argument(answer.Number, "show", "thing", answer.Text[PictureWords.Length..colon])
            : [];

    /// <summary>Whoever spoke last waits for the answer.</summary>
    string Drawing(int line) => people.Values.FirstOrDefault(person => person.ID == lastSpeaker) is { } person
        ? $"{person.PatternID}_{int.Parse(Face(line, person.ID)):0000}"
        : throw new FormatException("somebody has to speak before a question");

    // ---- what happens

    /// <summary>"Lily enters left, happy, sound steps": what a comma parts belongs to whoever was named last, unless it directs.</summary>
    void Direct(SceneLine line)
    {
        CharacterDataBase.CharacterItem? person = null;
        var deeds = new List<string>();
        foreach (var part in line.Text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            if (words.Directions.Keys.Where(word => $"{part} ".StartsWith(word + " ", StringComparison.Ordinal))
                .MaxBy(static word => word.Length)
                is { } direction)
            {
                // The person acts before the direction is written, which keeps the order of the
                // line. In "Lily enters left, happy, sound steps", Lily has gathered enters, left
                // and happy when "sound" comes.
                Finish();
                Direct(line.Number, direction, part[direction.Length..].Trim());
            }
            else if (person is not null && !people.ContainsKey(part.Split(' ')[0]))
                deeds.AddRange(Cut(part));
            else
            {
                // Subject is about to overwrite person, so whoever was named before has to act
                // first.
                Finish();
                deeds = Subject(part, out person, out _);
            }
        Finish();

        void Finish()
        {
            // Both are cleared, so after a direction the next part must direct or name somebody
            // again.
            if (person is not null)
                Act(line.Number, person, deeds);
            (person, deeds) = (null, []);
        }
    }

    void Act(int line, CharacterDataBase.CharacterItem person, List<string> deeds)
    {
        // If several deeds or places are named, the last one counts.
        var (deed, place, isFace) = ("", "", false);
        string? pose = null;
        foreach (var word in deeds)
            if (words.Deeds.Contains(word))
                deed = word;
            else if (words.Find("stand", word, casefile) is [var stand])
                place = stand;
            else if (words.Find("voice", word, casefile) is [var voice])
                Voice(line, person.ID, voice);
            else if (TryLook(person.ID, word, ref pose))
                isFace = true;
            else
                throw Unknown("people cannot do", word,
                    [.. words.Deeds, .. words.NamesOf("stand"), .. words.NamesOf("face"), .. words.NamesOf("pose"),
                        .. words.NamesOf("voice")]);
        // The look goes ahead of the movement, so the right drawing is set when it starts. An
        // unseen deed gets one only if a face or pose is named with it; a place without a deed
        // does get one, and then becomes go.
        if (isFace || (place.Length > 0 || deed.Length > 0) && !words.IsUnseen(deed))
            script.Add(line, $"look(\"{person.ID}\", {Face(line, person.ID)})");
        if (deed.Length > 0)
            script.Add(line, $"{deed}(\"{person.ID}\"{(place.Length > 0 ? ", " + place : "")})");
        else if (place.Length > 0)
            script.Add(line, $"go(\"{person.ID}\", {place})");
    }

    void Direct(int line, string direction, string rest)
    {
        var given = Cut(rest);
        var arguments = new List<string>();
        // Words fill the kinds from left to right, and a kind ending in "?" may stay empty. With
        // "number number?", "2" is enough, while "2 3 4" leaves the 4 over and is refused below.
        foreach (var kind in words.Directions[direction])
            if (given.Count > 0)
            {
                arguments.AddRange(Argument(line, direction, kind.TrimEnd('?'), given[0]));
                given.RemoveAt(0);
            }
            else if (kind[^1] != '?')
                throw new FormatException($"\"{direction}\" needs a {kind}, such as {words.NamesOf(kind).FirstOrDefault() ?? "tulips"}");
        if (given.Count > 0)
            throw new FormatException($"\"{direction}\" has no use for \"{string.Join(' ', given)}\"");
        // From here on Face asks for these people as "person" again.
        if (direction == "hang up")
            calling.Clear();
        script.Add(line, $"{direction.Replace(' ', '_')}({string.Join(", ", arguments)})");
    }

    IEnumerable<string> Argument(int line, string direction, string kind, string word)
    {
        if (kind == "number")
            return float.TryParse(word, CultureInfo.InvariantCulture, out _)
                ? [word]
                : throw new FormatException($"\"{direction}\" needs a number, not \"{word}\"");
        if (kind == "person")
        {
            // The person joins the callers before Face is asked, so this very drawing is already
            // needed as "caller".
            Subject(word, out var person, out _);
            calling.Add(person.ID);
            return [$"\"{person.ID}\"", Face(line, person.ID)];
        }
        // One name can stand for several values, which then fill several arguments of the Lua
        // call.
        var values = words.Find(kind, word, casefile) ?? throw Unknown($"there is no {kind}", word, words.NamesOf(kind));
        script.Need(line, kind, values);
        return values.Select(SceneScript.Value);
    }

    // ---- words

    /// <summary>Finds who is meant, and gives the rest of the words.</summary>
    List<string> Subject(string part, out CharacterDataBase.CharacterItem person, out string name)
    {
        // "Lily Wren" is somebody else than "Lily".
        name = people.Keys.Where(known => $"{part} ".StartsWith(known + " ", StringComparison.Ordinal)).MaxBy(static known => known.Length)
            ?? part.Split(' ')[0];
        // The name is the longest known one or else the first word, so it is the beginning of the
        // part either way. For "Lily Wren enters", " enters" is left.
        var rest = part[name.Length..];
        person = people.GetValueOrDefault(name)
            ?? throw Unknown("nobody and nothing is called", name,
                [.. people.Keys, .. words.Directions.Keys, .. words.Writings, "ask", "lua"]);
        return Cut(rest);
    }

    /// <summary>Cuts at spaces and commas; what has a name of two words stays together.</summary>
    List<string> Cut(string text)
    {
        // Joins neighbours only if the pair is a person, a stand or a voice; names of other kinds
        // have to be one word. The loop moves on after joining, so three words never become one.
        var cut = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).ToList();
        for (var i = 0; i + 1 < cut.Count; i++)
            if ($"{cut[i]} {cut[i + 1]}" is var two
                && (people.ContainsKey(two) || (words.Find("stand", two, casefile) ?? words.Find("voice", two, casefile)) is not null))
            {
                cut[i] = two;
                cut.RemoveAt(i + 1);
            }
        return cut;
    }

    /// <summary>
    /// Gives the exception back instead of throwing it, so that callers can write it after throw
    /// inside ?? and switch arms.
    /// </summary>
    static FormatException Unknown(string what, string word, IEnumerable<string> known) =>
        new($"{what} \"{word}\"{ContentTypes.Closest(word, [.. known])}");
}
