namespace Tavi.Services.Game;

/// <summary>The request was understood, and is not granted.</summary>
sealed class Refusal(int status, string message) : Exception(message)
{
    public int Status => status;
}
