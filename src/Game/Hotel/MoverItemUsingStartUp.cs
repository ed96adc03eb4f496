namespace GamePlay;

/// <summary>A vehicle in which a guest arrives.</summary>
public sealed class MoverItemUsingStartUp : Component
{
    public void TransferToMainChar() { }
    public void OnMissOrder() { }
}
