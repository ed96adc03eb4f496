namespace Lobbyhop.Pack.Sounds;

/// <summary>Two channels of sound, at about -1 to 1.</summary>
public sealed class Stereo(int length)
{
    public int Length => length;
    public float[] Left { get; } = new float[length];
    public float[] Right { get; } = new float[length];

    /// <summary>Adds a sound from a place between left and right. What runs over the end goes on at the beginning when it loops.</summary>
    public void Add(float[] sound, int start, double pan, bool loops)
    {
        double angle = (Math.Clamp(pan, -1, 1) + 1) * Math.PI / 4;
        float left = (float)Math.Cos(angle), right = (float)Math.Sin(angle);
        for (int done = 0; done < sound.Length;)
        {
            int at = loops ? (start + done) % length : start + done;
            int count = Math.Min(sound.Length - done, length - at);
            if (count <= 0) return;
            for (int i = 0; i < count; i++)
            {
                Left[at + i] += sound[done + i] * left;
                Right[at + i] += sound[done + i] * right;
            }
            done += count;
        }
    }

    public void Add(Stereo other, double loudness)
    {
        float scale = (float)loudness;
        for (int i = 0; i < length; i++)
        {
            Left[i] += other.Left[i] * scale;
            Right[i] += other.Right[i] * scale;
        }
    }

    public void Clear()
    {
        Array.Clear(Left);
        Array.Clear(Right);
    }
}
