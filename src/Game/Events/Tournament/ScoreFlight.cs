/*
 * Animates points that the server has accepted. ShowAnimClaim makes the layout under the map and
 * starts Play, which pops the amount up; Fly then carries it to the button, and Land swaps it for
 * the flare. The object destroys itself at the end and only then calls onFinish, which continues
 * the map's chain of steps.
 */
using Lobbyhop.Host.Drawing;

namespace EventHT;

/// <summary>New points pop up in the middle of the map and fly onto the tournament's button. The map takes no touch meanwhile.</summary>
public sealed class ScoreFlight : Component
{
    public Node objMove = null!, fire = null!, flare = null!;
    public Image imgEvent = null!;
    public Label txtAmount = null!;

    public static void ShowAnimClaim(int numScore, Action? onFinish) =>
        Stage.Current.Layouts.Make("EventHT/ScoreFlight", UIMap.Instance!.Node).Get<ScoreFlight>()!.Play(numScore, onFinish);

    void Play(int numScore, Action? onFinish)
    {
        var map = UIMap.Instance!;
        map.ShowPreventTouch();
        imgEvent.Picture = APIManager.GetIconEvent(APIManager.eventData);
        txtAmount.Text = $"x{numScore}";
        objMove.Scale = Vector2.Zero;
        AudioManager.Instance.PlayButtonAudio();
        Node.Sequence().Append(objMove.ScaleTo(1.5f, .2f)).Append(objMove.ScaleTo(.8f, .2f)).Append(objMove.ScaleTo(1, .2f))
            .Wait(.5f).Then(() => Fly(map, onFinish));
    }

    void Fly(UIMap map, Action? onFinish)
    {
        // First throws on an empty sequence, so the map's left buttons must contain an
        // EventController.
        flare.WorldPosition = map.leftButtons.GetAllBelow<EventController>().First().Node.WorldPosition;
        fire.Active = true;
        AudioManager.Instance.PlayAudio(AudioConstant.Clean_Done);
        Node.Sequence().Append(objMove.MoveWorldTo(flare.WorldPosition, .3f)).Call(Land).Wait(.4f).Then(() =>
        {
            Node.Destroy();
            // Touch comes back before onFinish, because the next step may open a popup that needs
            // it.
            map.HidePreventTouch();
            onFinish?.Invoke();
        });
    }

    void Land()
    {
        objMove.Active = false;
        flare.Active = true;
    }
}
