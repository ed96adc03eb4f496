/// <summary>
/// Lets a string put itself on the current stage's device clipboard.
/// </summary>
public static class ClipboardExtension
{
    public static void CopyToClipboard(this string str) => Stage.Current.Device.Clipboard = str;
}
