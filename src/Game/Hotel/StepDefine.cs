using Lobbyhop.Host.Layouts;

namespace GamePlay;

/// <summary>A step of every guest's stay, with what can be chosen for it.</summary>
public sealed class StepDefine
{
    public string orderCode = "";
    [Names("item")]
    public List<string> subOrder = [];

    /// <summary>Guests who order nothing in this step sleep instead.</summary>
    public bool canSleep;
}
