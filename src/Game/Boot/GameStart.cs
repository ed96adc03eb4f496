/// <summary>Where the game begins once there is a stage to play on.</summary>
public static class GameStart
{
    public static void Begin(Stage stage) => stage.Scenes.Load(SCENE_NAME.DownloadData, () =>
    {
        AttributionController.Start();
        PushController.Start();
        stage.Layouts.Make("Lasting/CheatManager", stage.Lasting);
        _ = RemoteServicesController.Instance;
    });
}
