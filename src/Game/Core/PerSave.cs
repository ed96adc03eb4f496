/// <summary>A static value that belongs to the saved game: it starts anew when another one takes its place.</summary>
public sealed class PerSave<T>(Func<T> first)
{
    readonly PerStage<(int Save, T Value)> kept = new(() => (DataManager.Get().SaveNumber, first()));

    public ref T Value
    {
        get
        {
            ref var known = ref kept.Value;
            int save = DataManager.Get().SaveNumber;
            if (known.Save != save) known = (save, first());
            return ref known.Value;
        }
    }
}
