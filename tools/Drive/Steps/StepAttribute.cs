namespace Tavi.Drive;

/// <summary>
/// Makes a public method a step of journeys. Its class lies in <c>Steps</c> and is made with the journey as its only argument.
/// </summary>
/// <param name="form">
/// How it is written: small words stand as they are, those in capitals are the method's arguments, and one that ends with "…" is all the
/// rest.
/// </param>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
sealed class StepAttribute(string form) : Attribute
{
    public string Form { get; } = form;
}
