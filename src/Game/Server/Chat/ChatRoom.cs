/// <summary>A room as requests name it.</summary>
/// <param name="Type">"global" or "country".</param>
public readonly record struct ChatRoom(string Type, string Id)
{
    public static ChatRoom Global => new(ChatManager.topicTypeGlobal, ChatManager.globalTopicId);
    public static ChatRoom Country => new(ChatManager.topicTypeCountry, ChatManager.countryTopicId);
}
