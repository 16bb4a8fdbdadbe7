namespace Tavi.Engine;

/// <summary>Lets voices be heard. A voice that is not stopped ends by itself, or repeats for ever when it loops.</summary>
public interface ISoundOutput
{
    void Start(Voice voice);
}
