/// <summary>Where the game begins once there is a stage to play on.</summary>
public static class GameStart
{
    /// <summary>What a second copy of the game says before it ends.</summary>
    public static string AlreadyRunningText => I18nExtension.GetTextI18n("already_running");

    /// <summary>What the game says before it ends because it may not open the player's save.</summary>
    public static string UnreadableSaveText(string file) => I18nExtension.GetTextI18n("save_unreadable", "FILE", file);

    public static void Begin(Stage stage) => stage.Scenes.Load(SCENE_NAME.DOWNLOAD_DATA, () =>
    {
        AttributionController.Start();
        PushController.Start();
        _ = LocalPushInit.Instance;
        _ = SupportDeskController.Instance;
        stage.Layouts.Make("Lasting/CheatManager", stage.Lasting);
        _ = RemoteServicesController.Instance;
    });
}
