/// <summary>The second loading screen. Only its layout differs.</summary>
public sealed class LoadingControllerNew : LoadingController;
