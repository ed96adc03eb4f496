/// <summary>Every change of scenes, behind the loading popup.</summary>
public sealed class GameSceneManager : SingletonPersistent<GameSceneManager>
{
    /// <summary>The prepared scene may come now.</summary>
    public void ActiveScene() { }
}
