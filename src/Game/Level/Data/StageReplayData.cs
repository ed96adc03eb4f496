/// <summary>How much harder a range of repeated levels is, in seconds.</summary>
public sealed class StageReplayData
{
    public int stage;
    public int levelFrom, levelTo;
    public int minusTimeInitCus;
    public int minusTimeHappy;
}
