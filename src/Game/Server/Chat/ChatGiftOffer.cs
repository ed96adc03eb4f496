/// <summary>Follows the chat's free gift code and the server's word on whether this player may claim it.</summary>
sealed class ChatGiftOffer
{
    ChatGiftCodeData? code;
    bool canClaim;

    /// <param name="owner">The offer follows the server until it is destroyed.</param>
    public ChatGiftOffer(Component owner, Action onChanged)
    {
        owner.ListenUntilDestroyed<ChatGetGiftCodeEvent>(e =>
        {
            code = e.giftCodeData;
            onChanged();
        });
        owner.ListenUntilDestroyed<ChatCheckGiftCodeEvent>(e =>
        {
            canClaim = e.canClaim;
            onChanged();
        });
    }

    /// <summary>Null while there is nothing to claim.</summary>
    public ChatGiftCodeData? Claimable => canClaim && code is { IsOnOffer: true } ? code : null;

    public void MarkClaimed() => canClaim = false;
}
