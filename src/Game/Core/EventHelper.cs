/// <summary>Keeps the event bus tidy: pending removals every ten seconds, destroyed listeners after each change of scenes.</summary>
public sealed class EventHelper : Component
{
    const float CleanUpInterval = 10;
    float cleanupTimer;

    protected override void OnEnable() => Stage.Scenes.Loaded += OnSceneLoaded;
    protected override void OnDisable() => Stage.Scenes.Loaded -= OnSceneLoaded;

    protected override void OnFrame(float seconds)
    {
        if (cleanupTimer <= CleanUpInterval)
        {
            cleanupTimer += seconds;
            return;
        }
        EventManager.Instance.CleanUp();
        cleanupTimer = 0;
    }

    static void OnSceneLoaded(string scene) => EventManager.Instance.CheckHandlersOnLoad();
}
