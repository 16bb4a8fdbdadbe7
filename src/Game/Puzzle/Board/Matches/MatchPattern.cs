/*
 * Describes the match shapes as small text drawings and links them to the larger ones that hold
 * them. The position in Shapes gives a shape its number, and the number is the key to the rest:
 * Get returns the cells, GetRecommendedList the numbers to try next and GetMatchType the effect. A
 * search can start from 1 and 2 and follow the lists, which lead only to higher numbers and so
 * come to an end. The tables are built once and shared, so callers must only read them.
 */
namespace Tavi.Puzzle;

/// <summary>
/// The 85 shapes in which pieces match. They are numbered from 1, and of two that fit the higher number wins. A larger shape is tried
/// only where a smaller one within it was found.
/// </summary>
public static class MatchPattern
{
    /// <summary>
    /// Number has to equal the length of Shapes. None has no entry there: passing 0 to Get or
    /// GetRecommendedList gives index -1 and throws.
    /// </summary>
    public const int None = 0, Number = 85;

    /// <summary>Three across and three down: every other shape holds one of them.</summary>
    public const int m3_w3h1 = 1, m3_w1h3 = 2;

    /// <summary>A shape, row by row from the top: "X" is the cell where a match without the player puts its special piece.</summary>
    public sealed class Shape
    {
        /// <summary>
        /// The first row sets the width, so a shorter row after it would throw and the surplus of a
        /// longer one would be lost. "Xoo/o../o.." becomes 3 by 3 with the cells (0, 0), (1, 0),
        /// (2, 0), (0, 1) and (0, 2), of which (0, 0) is the centre.
        /// </summary>
        internal Shape(string name, string rows)
        {
            Name = name;
            var lines = rows.Split('/');
            (Width, Height) = (lines[0].Length, lines.Length);
            var cells = new List<Cell>();
            for (var y = 0; y < Height; y++)
                for (var x = 0; x < Width; x++)
                    if (lines[y][x] != '.')
                        cells.Add(new Cell(x, y, lines[y][x] == 'X'));
            Cells = [.. cells];
        }

        /// <summary>Cells, width, height and kind of the shape: an L, a T or a cross.</summary>
        public string Name { get; }

        public int Width { get; }

        public int Height { get; }

        /// <summary>Row by row from the top, each from the left.</summary>
        public Cell[] Cells { get; }
    }

    /// <summary>
    /// X and Y count from the top left corner of the shape's box, which need not be a cell itself:
    /// ".o./oXo/.o." has its first cell at (1, 0).
    /// </summary>
    public readonly record struct Cell(int X, int Y, bool IsCenter);

    static readonly Shape[] Shapes =
    [
        new("m3_w3h1", "oXo"),
        new("m3_w1h3", "o/X/o"),
        new("m4_w4h1", "Xooo"),
        new("m4_w1h4", "o/o/o/X"),
        new("m5_w5h1", "ooXoo"),
        new("m5_w1h5", "o/o/X/o/o"),
        new("m5_w3h3_l1", "Xoo/o../o.."),
        new("m5_w3h3_l2", "ooX/..o/..o"),
        new("m5_w3h3_l3", "o../o../Xoo"),
        new("m5_w3h3_l4", "..o/..o/ooX"),
        new("m5_w3h3_t1", "oXo/.o./.o."),
        new("m5_w3h3_t2", ".o./.o./oXo"),
        new("m5_w3h3_t3", "o../Xoo/o.."),
        new("m5_w3h3_t4", "..o/ooX/..o"),
        new("m5_w3h3_c1", ".o./oXo/.o."),
        new("m6_w6h1", "ooXooo"),
        new("m6_w1h6", "o/o/o/X/o/o"),
        new("m6_w3h4_l1", "Xoo/o../o../o.."),
        new("m6_w3h4_l2", "ooX/..o/..o/..o"),
        new("m6_w3h4_l3", "o../o../o../Xoo"),
        new("m6_w3h4_l4", "..o/..o/..o/ooX"),
        new("m6_w4h3_l1", "Xooo/o.../o..."),
        new("m6_w4h3_l2", "oooX/...o/...o"),
        new("m6_w4h3_l3", "o.../o.../Xooo"),
        new("m6_w4h3_l4", "...o/...o/oooX"),
        new("m6_w3h4_t1", "o../Xoo/o../o.."),
        new("m6_w3h4_t2", "o../o../Xoo/o.."),
        new("m6_w3h4_t3", "..o/ooX/..o/..o"),
        new("m6_w3h4_t4", "..o/..o/ooX/..o"),
        new("m6_w4h3_t1", "oXoo/.o../.o.."),
        new("m6_w4h3_t2", "ooXo/..o./..o."),
        new("m6_w4h3_t3", ".o../.o../oXoo"),
        new("m6_w4h3_t4", "..o./..o./ooXo"),
        new("m6_w3h4_c1", ".o./oXo/.o./.o."),
        new("m6_w3h4_c2", ".o./.o./oXo/.o."),
        new("m6_w4h3_c1", ".o../oXoo/.o.."),
        new("m6_w4h3_c2", "..o./ooXo/..o."),
        new("m7_w7h1", "ooXoooo"),
        new("m7_w1h7", "o/o/o/o/X/o/o"),
        new("m7_w3h5_l1", "Xoo/o../o../o../o.."),
        new("m7_w3h5_l2", "ooX/..o/..o/..o/..o"),
        new("m7_w3h5_l3", "o../o../o../o../Xoo"),
        new("m7_w3h5_l4", "..o/..o/..o/..o/ooX"),
        new("m7_w4h4_l1", "Xooo/o.../o.../o..."),
        new("m7_w4h4_l2", "oooX/...o/...o/...o"),
        new("m7_w4h4_l3", "o.../o.../o.../Xooo"),
        new("m7_w4h4_l4", "...o/...o/...o/oooX"),
        new("m7_w5h3_l1", "Xoooo/o..../o...."),
        new("m7_w5h3_l2", "ooooX/....o/....o"),
        new("m7_w5h3_l3", "o..../o..../Xoooo"),
        new("m7_w5h3_l4", "....o/....o/ooooX"),
        new("m7_w3h5_t1", "o../Xoo/o../o../o.."),
        new("m7_w3h5_t2", "o../o../Xoo/o../o.."),
        new("m7_w3h5_t3", "o../o../o../Xoo/o.."),
        new("m7_w3h5_t4", "..o/ooX/..o/..o/..o"),
        new("m7_w3h5_t5", "..o/..o/ooX/..o/..o"),
        new("m7_w3h5_t6", "..o/..o/..o/ooX/..o"),
        new("m7_w3h5_t7", "oXo/.o./.o./.o./.o."),
        new("m7_w3h5_t8", ".o./.o./.o./.o./oXo"),
        new("m7_w4h4_t1", "oXoo/.o../.o../.o.."),
        new("m7_w4h4_t2", "ooXo/..o./..o./..o."),
        new("m7_w4h4_t3", ".o../.o../.o../oXoo"),
        new("m7_w4h4_t4", "..o./..o./..o./ooXo"),
        new("m7_w4h4_t5", "o.../Xooo/o.../o..."),
        new("m7_w4h4_t6", "o.../o.../Xooo/o..."),
        new("m7_w4h4_t7", "...o/oooX/...o/...o"),
        new("m7_w4h4_t8", "...o/...o/oooX/...o"),
        new("m7_w5h3_t1", "oXooo/.o.../.o..."),
        new("m7_w5h3_t2", "ooXoo/..o../..o.."),
        new("m7_w5h3_t3", "oooXo/...o./...o."),
        new("m7_w5h3_t4", ".o.../.o.../oXooo"),
        new("m7_w5h3_t5", "..o../..o../ooXoo"),
        new("m7_w5h3_t6", "...o./...o./oooXo"),
        new("m7_w5h3_t7", "o..../Xoooo/o...."),
        new("m7_w5h3_t8", "....o/ooooX/....o"),
        new("m7_w3h5_c1", ".o./oXo/.o./.o./.o."),
        new("m7_w3h5_c2", ".o./.o./oXo/.o./.o."),
        new("m7_w3h5_c3", ".o./.o./.o./oXo/.o."),
        new("m7_w4h4_c1", ".o../oXoo/.o../.o.."),
        new("m7_w4h4_c2", "..o./ooXo/..o./..o."),
        new("m7_w4h4_c3", ".o../.o../oXoo/.o.."),
        new("m7_w4h4_c4", "..o./..o./ooXo/..o."),
        new("m7_w5h3_c1", ".o.../oXooo/.o..."),
        new("m7_w5h3_c2", "..o../ooXoo/..o.."),
        new("m7_w5h3_c3", "...o./oooXo/...o."),
    ];

    /// <summary>The larger shapes to try once a shape was found, by its number.</summary>
    static readonly int[][] Larger =
    [
        [3, 7, 8, 9, 10, 11, 12, 13, 14, 15],
        [4, 7, 8, 9, 10, 11, 12, 13, 14, 15],
        [5, 22, 23, 24, 25, 30, 31, 32, 33],
        [6, 18, 19, 20, 21, 26, 27, 28, 29],
        [16, 48, 49, 50, 51, 68, 69, 70, 71, 72, 73, 74, 75],
        [17, 40, 41, 42, 43, 52, 53, 54, 55, 56, 57, 58, 59],
        [18, 22, 26, 30],
        [19, 23, 28, 31],
        [20, 24, 27, 32],
        [21, 25, 29, 33],
        [30, 31, 34],
        [32, 33, 35],
        [26, 27, 36],
        [28, 29, 37],
        [34, 35, 36, 37],
        [38],
        [39],
        [40, 44, 52, 60],
        [41, 45, 55, 61],
        [42, 46, 54, 62],
        [43, 47, 57, 63],
        [44, 48, 64, 68],
        [45, 49, 66, 70],
        [46, 50, 65, 71],
        [47, 51, 67, 73],
        [52, 53, 64],
        [53, 54, 65],
        [55, 56, 66],
        [56, 57, 67],
        [60, 68, 69],
        [61, 69, 70],
        [62, 71, 72],
        [63, 72, 73],
        [76, 77, 79, 80],
        [77, 78, 81, 82],
        [79, 81, 83, 84],
        [80, 82, 84, 85],
    ];

    /// <summary>
    /// Numbers start at 1 and the array at 0; anything outside 1 to 85 throws.
    /// </summary>
    public static Shape Get(int no) => Shapes[no - 1];

    /// <summary>
    /// Larger has rows for 1 to 37 only; shapes of seven cells have nothing above them and get an
    /// empty list. For 7, "Xoo/o../o..", the list is 18, 22, 26 and 30, which add a cell below, to
    /// the right, above and to the left. Different lists can name the same shape, as those of 18
    /// and 22 both name 44, so a search may meet it twice.
    /// </summary>
    public static ReadOnlySpan<int> GetRecommendedList(int no) => no <= Larger.Length ? Larger[no - 1] : [];

    /// <summary>What a match of that shape does.</summary>
    public static MatchType GetMatchType(int no) => no switch
    {
        <= 0 => MatchType.None,
        <= 2 => MatchType.Normal,
        <= 4 => MatchType.Cracker,
        <= 6 => MatchType.Random,
        <= 15 => MatchType.Bomb,
        <= 37 => MatchType.Dynamite,
        _ => MatchType.Barrel
    };
}
