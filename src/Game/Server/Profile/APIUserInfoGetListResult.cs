/// <summary>
/// Collects players by id from an object whose property names are the ids; entries that yield no
/// data are skipped.
/// </summary>
public sealed class APIUserInfoGetListResult : APIResultBase
{
    public Dictionary<int, MemberData> dictMemberData { get; } = [];

    protected override void ReadData()
    {
        foreach (var member in dataResponse?.Properties() ?? [])
            if (JsonUtils.DeserializeObject<MemberData>(JsonUtils.TextOf(member.Value)) is { } data)
                dictMemberData[int.Parse(member.Name)] = data;
    }
}
