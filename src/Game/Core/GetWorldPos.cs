/// <summary>Marks an object that tutorials point at, by the code that their table uses.</summary>
public sealed class GetWorldPos : Component
{
    public string nameCode = "";

    /// <summary>The first active one with that code, or none.</summary>
    public static GetWorldPos? Find(string code) => Stage.Current.FindAll<GetWorldPos>().FirstOrDefault(p => p.nameCode == code);
}
