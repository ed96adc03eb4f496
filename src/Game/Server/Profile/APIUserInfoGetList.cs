/// <summary>Asks who some players are.</summary>
public sealed class APIUserInfoGetList : APIBase<APIUserInfoGetListResult>
{
    public APIUserInfoGetList(IReadOnlyCollection<int> userIds)
    {
        AddUserInfoParams();
        // Sent as a JSON array in one field: the ids 3 and 7 become [3,7].
        AddField("user_ids", JsonUtils.SerializeObject(userIds));
    }

    public override string protocol => "user_info_get_list";
}
