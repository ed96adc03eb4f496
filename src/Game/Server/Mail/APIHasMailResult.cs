/// <summary>
/// Reads the mail count; a missing or null number counts as 0.
/// </summary>
public sealed class APIHasMailResult : APIResultBase
{
    public int mailCount { get; private set; }

    protected override void ReadData() => mailCount = (int?)dataResponse?["has_email"] ?? 0;
}
