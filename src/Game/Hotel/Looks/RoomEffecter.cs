/*
 * Switches a room's effect nodes on and off by name. All are hidden on enable, and a name the list
 * lacks is ignored.
 */
namespace GamePlay;

/// <summary>A room's effects by name.</summary>
public sealed class RoomEffecter : Component
{
    public const string Sleep = "Sleep", CleanRoom = "CleanRoom";

    public List<RoomFxData> effectDatas = [];

    protected override void OnEnable()
    {
        foreach (var effect in effectDatas) effect.objShow.Active = false;
    }

    /// <summary>From its beginning.</summary>
    public void PlayFx(string fxName)
    {
        // Off first, so that an effect still showing is activated anew.
        HideFx(fxName);
        if (effectDatas.Find(e => e.fxName == fxName) is { } effect) effect.objShow.Active = true;
    }

    public void HideFx(string fxName)
    {
        if (effectDatas.Find(e => e.fxName == fxName) is { } effect) effect.objShow.Active = false;
    }
}
