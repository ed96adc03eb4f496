namespace GamePlay;

/// <summary>New and upgraded things introduce themselves when a level starts.</summary>
public sealed class UnlockAnimController : SingletonOnce<UnlockAnimController>
{
    /// <summary>Whether something plays.</summary>
    public bool OnStartLevel() => false;
}
