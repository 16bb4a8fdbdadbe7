using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// Breaks a rich text into lines and places its characters, without drawing anything. <see cref="LineBreaks"/> says where
/// lines may end. Keeps its memory for the next text.
/// </summary>
public sealed class TextLayout
{
    const string SentenceEnds = "。！？.!?";

    /// <summary>Where lines end that must end somewhere.</summary>
    enum LineEnds
    {
        Words,
        Sentences,

        /// <summary>With a sentence, else with a part of one, else with a word.</summary>
        Pauses
    }

    readonly List<(char Character, CharacterStyle Style)> read = [];
    readonly List<LaidCharacter> characters = [];
    readonly List<float> lineWidths = [];

    // A line has no better end than within a Japanese word.
    bool tearsWords;

    /// <summary>A word was longer than a line.</summary>
    internal bool CutsWords { get; private set; }

    public IReadOnlyList<LaidCharacter> Characters => characters;

    public int LineCount => lineWidths.Count;

    /// <summary>Width of the longest line and height of all lines.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>
    /// Lines end with a sentence where that takes no more of them. Japanese ones end where one would pause, too, if there is room for
    /// more lines. Else the last word does not stand alone: its paragraph's lines are then about equally long, and centred ones always are.
    /// </summary>
    /// <param name="width">Where lines break; infinite for never.</param>
    /// <param name="lineSpacing">Distance between lines, in parts of the font's own.</param>
    /// <param name="height">How much room there is for lines that end at pauses.</param>
    public void Lay(
        string text, Font font, float size, float width = float.PositiveInfinity, float lineSpacing = 1, TextAlign align = TextAlign.Left,
        float height = 0)
    {
        RichText.Read(text, read);
        Break(font, size, width);
        if (align != TextAlign.Right && LineCount > 1 && !CutsWords && float.IsFinite(width))
        {
            var (lines, mayTear) = (LineCount, tearsWords);
            Break(font, size, width, LineEnds.Sentences);
            if (LineCount > lines || CutsWords)
            {
                var isJapanese = read.Exists(static letter => LineBreaks.EndsSentence(letter.Character));
                if (isJapanese)
                    Break(font, size, width, LineEnds.Pauses);
                if (!isJapanese || tearsWords || HeightOf(LineCount) > height)
                {
                    Break(font, size, width);
                    if (align == TextAlign.Center || !tearsWords && lineWidths[^1] < width / 5)
                        BreakEvenly(
                            font, size, width, lines, mayTear,
                            align == TextAlign.Center ? 0 : read.FindLastIndex(static letter => letter.Character == '\n') + 1);
                }
            }
        }
        Place(font, size, lineSpacing, align);

        float HeightOf(int lines) => font.LineHeight * size * (1 + (lines - 1) * lineSpacing);
    }

    /// <summary>From that character on, lines are as narrow as they can be without becoming more.</summary>
    void BreakEvenly(Font font, float size, float width, int lines, bool mayTear, int first)
    {
        var (tooNarrow, narrow) = (0f, width);
        while (narrow - tooNarrow > size / 2)
        {
            var between = (tooNarrow + narrow) / 2;
            Break(font, size, width, narrowFrom: first, narrow: between);
            if (LineCount > lines || CutsWords || tearsWords && !mayTear)
                tooNarrow = between;
            else
                narrow = between;
        }
        Break(font, size, width, narrowFrom: first, narrow: narrow);
    }

    void Break(
        Font font, float size, float width, LineEnds ends = LineEnds.Words, int narrowFrom = int.MaxValue, float narrow = 0)
    {
        characters.Clear();
        lineWidths.Clear();
        CutsWords = tearsWords = false;

        float x = 0, shown = 0, shownAtBreak = 0, shownAtTear = 0;
        int line = 0, lineStart = 0, breakAt = -1, tearAt = -1, pauseAtBreak = 0;
        for (var i = 0; i < read.Count; i++)
        {
            var (character, style) = read[i];
            if (character == '\n')
            {
                Put(character, style, 0);
                EndLine(shown);
                continue;
            }
            if (i > lineStart && MayBreak(i) && (ends != LineEnds.Sentences || EndsSentence(i)))
                if (!LineBreaks.IsBetweenWords(read[i - 1].Character, character))
                    (tearAt, shownAtTear) = (i, shown);
                else if (PauseBefore(i) is var pause && pause >= pauseAtBreak)
                    (breakAt, shownAtBreak, pauseAtBreak) = (i, shown, pause);
            var advance = Advance(i, font, style) * size * style.Scale;
            var isSpace = character is ' ' or '\u3000';
            // What ends a Japanese line is seen in the first half of its room only.
            var seen = LineBreaks.IsSeenInItsFirstHalf(character) ? advance / 2 : advance;
            if (!isSpace && x + seen > (i < narrowFrom ? width : narrow) && i > lineStart)
            {
                if (breakAt <= lineStart && tearAt > lineStart)
                    (breakAt, shownAtBreak, tearsWords) = (tearAt, shownAtTear, true);
                // Without a good place the word itself is cut.
                var from = breakAt > lineStart ? breakAt : i;
                var kept = breakAt > lineStart ? shownAtBreak : shown;
                CutsWords |= breakAt <= lineStart;
                characters.RemoveRange(from, characters.Count - from);
                i = from - 1;
                EndLine(kept);
                lineStart = from;
                continue;
            }
            Put(character, style, advance);
            if (!isSpace)
                shown = x + seen;
            x += advance;
        }
        lineWidths.Add(shown);

        void Put(char character, CharacterStyle style, float advance) =>
            characters.Add(new LaidCharacter(character, line, new Vector2(x, 0), size * style.Scale, advance, style));

        void EndLine(float lineWidth)
        {
            lineWidths.Add(lineWidth);
            line++;
            lineStart = characters.Count;
            breakAt = tearAt = -1;
            pauseAtBreak = 0;
            x = shown = 0;
        }

        // No line ends behind a first short word such as でも、
        int PauseBefore(int at) => ends != LineEnds.Pauses ? 0
            : EndsSentence(at) ? 2
            : read[at - 1].Character == '、' && at - lineStart > 4 ? 1 : 0;
    }

    /// <summary>Lines stand below one another, the base line of a line at the ascent of its largest letter.</summary>
    void Place(Font font, float size, float lineSpacing, TextAlign align)
    {
        var widest = 0f;
        foreach (var width in lineWidths)
            widest = Math.Max(widest, width);
        var top = 0f;
        var first = 0;
        for (var line = 0; line < lineWidths.Count; line++)
        {
            var largest = 0f;
            var end = first;
            for (; end < characters.Count && characters[end].Line == line; end++)
                largest = Math.Max(largest, characters[end].Size);
            if (largest == 0)
                largest = size;
            var shift = align switch
            {
                TextAlign.Center => (widest - lineWidths[line]) / 2,
                TextAlign.Right => widest - lineWidths[line],
                _ => 0
            };
            var baseLine = top - (font.Regular.Ascent + (font.LineHeight - 1) / 2) * largest;
            for (var i = first; i < end; i++)
                characters[i] = characters[i] with { Place = new Vector2(characters[i].Place.X + shift, baseLine) };
            first = end;
            top -= font.LineHeight * largest * (line == lineWidths.Count - 1 ? 1 : lineSpacing);
        }
        Size = new Vector2(widest, -top);
    }

    float Advance(int at, Font font, CharacterStyle style)
    {
        var character = read[at].Character;
        if (char.IsLowSurrogate(character))
            return 0;
        var code = char.IsHighSurrogate(character) && at + 1 < read.Count && char.IsLowSurrogate(read[at + 1].Character)
            ? char.ConvertToUtf32(character, read[at + 1].Character)
            : character == '\u00A0' ? ' ' : character;
        return font.FaceFor(code, style.Bold).Advance(code);
    }

    /// <summary>Whether a line may begin here. A pause behind a sentence begins the next one, unless that is all: 本当？…まさか。</summary>
    bool MayBreak(int at)
    {
        var (before, here) = (read[at - 1].Character, read[at].Character);
        if (here == LineBreaks.Pause && LineBreaks.EndsSentence(before))
            return at + 1 < read.Count && LineBreaks.MayCome(here, read[at + 1].Character);
        return LineBreaks.MayCome(before, here)
            && !(before == LineBreaks.Pause && at > 1 && LineBreaks.EndsSentence(read[at - 2].Character));
    }

    /// <summary>Whether a sentence has ended before that character, and the space before it.</summary>
    bool EndsSentence(int at) => SentenceEnds.Contains(read[read[at - 1].Character == ' ' && at > 1 ? at - 2 : at - 1].Character);
}
