/// <summary>Offers two packs to those who lack a few gems.</summary>
public sealed class IAPSmallController : UIPopup
{
    public void Init(int gemNeed) { }
}
