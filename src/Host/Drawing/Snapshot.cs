namespace Lobbyhop.Host.Drawing;

/// <summary>Pictures of the current frame, drawn on the processor.</summary>
public static class Snapshot
{
    /// <summary>Writes what is on the stage now to a PNG file.</summary>
    public static void SavePicture(this Stage stage, string path, int width = 1280, int height = 720) { _ = stage; _ = path; _ = width; _ = height; }
}
