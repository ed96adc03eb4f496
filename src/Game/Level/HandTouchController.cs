namespace GamePlay;

/// <summary>A hand that shows an idle player where to tap.</summary>
public sealed class HandTouchController : SingletonOnce<HandTouchController>
{
    public void CheckNoTouch(CustomerController customer) { }
    public void CheckHideTouch() { }
    public void Reset() { }
}
