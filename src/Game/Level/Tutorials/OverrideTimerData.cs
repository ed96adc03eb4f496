using Lobbyhop.Host.Layouts;

namespace GamePlay;

/// <summary>A thing works that quickly during a step.</summary>
public sealed class OverrideTimerData
{
    [Names("upgrade")]
    public string configName = "";
    public float timeSet;
}
