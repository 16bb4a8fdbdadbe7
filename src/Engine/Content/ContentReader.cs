namespace Tavi.Engine;

/// <summary>Base of what reads a file of content: a mistake is noted with its line, and the reading goes on.</summary>
public abstract class ContentReader(string file, List<Mistake> mistakes)
{
    protected void Try(int line, Action read)
    {
        try
        {
            read();
        }
        catch (FormatException wrong)
        {
            Complain(line, wrong.Message);
        }
    }

    protected void Complain(int line, string text) => mistakes.Add(new Mistake(file, line, text));

    protected (string File, int Line) PlaceOf(ContentLine line) => (file, line.Number);
}
