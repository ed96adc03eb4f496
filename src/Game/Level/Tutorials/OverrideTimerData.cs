namespace GamePlay;

/// <summary>A thing works that quickly during a step.</summary>
public sealed class OverrideTimerData
{
    public string configName = "";
    public float timeSet;
}
