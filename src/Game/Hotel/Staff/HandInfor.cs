/*
 * Keeps what one hand holds apart from whether it is seen: Take and TakeByName only record the
 * thing, Show puts it on the figure, and Hide takes it off without forgetting it. PlayerController
 * therefore calls Show after each take, and again when a job that hid the hands is over.
 */
using Lobbyhop.Host.Drawing;

namespace GamePlay;

/// <summary>One of the waiter's hands, with what it holds.</summary>
/// <param name="animFastCook">Shines over things that the booster for machines has made.</param>
public sealed class HandInfor(Person person, HandType handType, Node? animFastCook)
{
    readonly string slot = handType == HandType.Left ? "hold_left" : "hold_right";
    readonly string pose = handType == HandType.Left ? MainCharAnim.HandLeft : MainCharAnim.HandRight;
    /// <summary>
    /// Each hand has its own track, so one can be posed or stopped without touching the other.
    /// </summary>
    readonly int track = handType == HandType.Left ? 1 : 2;
    string picture = "";

    public bool isTake { get; private set; }
    public string itemName { get; private set; } = "";
    public FoodInfor? currentFood { get; private set; }

    public void Take(FoodInfor food)
    {
        (currentFood, itemName, isTake) = (food, food.nameCode, true);
        picture = ResourceManager.Instance.PictureOf(food);
        // A glow left from the thing before goes off first, so it starts afresh instead of just
        // staying on.
        Shine(false);
        Shine(food.canPlayAnimFastCookOnHand && GamePlayManager.boostData.superMachines);
    }

    void Shine(bool shown)
    {
        if (animFastCook != null) animFastCook.Active = shown;
    }

    /// <summary>Something without an order of its own: a bag or garbage.</summary>
    public void TakeByName(string imgName, bool isBag, bool isTrash)
    {
        // A bag wins if both flags are set. With neither, currentFood stays as it was; for an
        // emptied hand that is null, and Show falls back to scale 1 and no offset.
        if (isBag) currentFood = GamePlayConfig.Instance!.GetBagInfor();
        else if (isTrash) currentFood = GamePlayConfig.Instance!.GetTrashInfor();
        (itemName, isTake) = (imgName, true);
        picture = ResourceManager.Instance.GetSpriteGameplay(imgName);
    }

    public void RevokeHand()
    {
        (isTake, itemName, currentFood) = (false, "", null);
        Shine(false);
        Hide();
    }

    /// <summary>Holds it up, over whatever the waiter does.</summary>
    public void Show()
    {
        if (!isTake)
        {
            Hide();
            return;
        }
        // Show is called often, so a pose that already plays is left alone; starting it again
        // would make the arm jump.
        if (person.PlayingOn(track) != pose) person.Play(pose, track, true);
        person.Put(slot, picture, currentFood?.foodHandScale.X ?? 1, currentFood?.offsetHand ?? default);
    }

    /// <summary>
    /// isTake and the picture stay, so the next Show brings the thing back.
    /// </summary>
    public void Hide()
    {
        person.Stop(track);
        person.Release(slot);
    }
}
