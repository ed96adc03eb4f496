/// <summary>Keeps bad words out of the chat.</summary>
public static class WordFilterManager
{
    public static void Init() { }
}
