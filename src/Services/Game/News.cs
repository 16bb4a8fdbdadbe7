namespace Tavi.Services.Game;

/// <summary>What is told in the news window.</summary>
static class News
{
    sealed record Entry(string ID, (string Title, string Text)[] Words, string Image, string Start);

    static readonly Entry[] Entries =
    [
        new("welcome", [("庭へようこそ！", "真夜中の庭師の事件が始まりました。リリーと一緒に手がかりを集めましょう。"),
            ("Welcome to the garden!", "The case of the midnight gardener is open. Gather the clues together with Lily.")],
            "NEWS_0001", "2026-01-01T00:00:00Z")
    ];

    public static object Get(int language) => Entries.Select(entry => new
    {
        entry.ID, TitleText = entry.Words[language == 0 ? 0 : 1].Title,
        SummaryText = entry.Words[language == 0 ? 0 : 1].Text, URL = "", ImageID = entry.Image, StartSchedule = entry.Start
    });
}
