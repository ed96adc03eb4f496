namespace Decorate;

/// <summary>The things of the decoration areas and their gifts.</summary>
public sealed class DecorateDataManager : SingletonPersistent<DecorateDataManager>
{
    public void LoadData() { }
    public int GetNumItemUnlock() => 0;
    public bool IsUnlocked(int itemId) => false;
}
