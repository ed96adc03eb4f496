/*
 * Work lets the first guest to check out pay and finish, then releases the receptionist; without
 * such a guest she reports that there is nothing to do.
 */
namespace GamePlay;

/// <summary>Takes the first guest's payment.</summary>
public sealed class InteractToCheckOut : DeskPoint
{
    protected internal override void Work()
    {
        if (CustomerManager.Instance!.GetFirstCusCheckOut(nameCodeManagerCus) is not { } guest)
        {
            Receptionist.HandleDontHaveItem();
            return;
        }
        guest.AddCoinCheckOut();
        guest.SetStatusServeDone(isShowHappy: true);
        guest.PlaySoundHappy();
        Release(Receptionist);
        FaceGuests();
    }
}
