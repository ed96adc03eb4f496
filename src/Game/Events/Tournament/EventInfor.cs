/*
 * Plays the explanation that the info buttons of UILeader and UIQuest open. Show slides the
 * character in, ShowBubble then fades in the bubble and staggers its items, and HideBubble ends it
 * on a tap.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace EventHT;

/// <summary>The guide comes in and explains the tournament, step by step.</summary>
public sealed class EventInfor : Component
{
    static readonly Vector2 offScreen = new(-600, 0);

    public Button btnBlur = null!;
    public Image imgEvent = null!;
    public List<ItemInfor> listEventInfor = [];
    public Node mainChar = null!, bubble = null!;
    public float timeDelayShowItemInfor = .25f, timeFadeBubble = .5f;

    public void Show()
    {
        Node.Active = true;
        imgEvent.Picture = APIManager.GetIconEvent(APIManager.eventData);
        bubble.Active = false;
        var place = mainChar.At;
        mainChar.At += offScreen;
        mainChar.MoveAtTo(place, .5f).Eased(Ease.OutBack).Then(ShowBubble);
    }

    void ShowBubble()
    {
        bubble.Active = true;
        bubble.Opacity = 0;
        bubble.FadeTo(1, timeFadeBubble);
        foreach (var (index, item) in listEventInfor.Index()) item.ShowAnim(timeFadeBubble + timeDelayShowItemInfor * index);
        // The closing tap counts only after the last item's turn: by default three items start at
        // .5, .75 and 1 s, and the listener comes at 1.25 s.
        this.InvokeSafe(() => btnBlur.AddListener(HideBubble), timeFadeBubble + timeDelayShowItemInfor * listEventInfor.Count);
    }

    void HideBubble()
    {
        Node.Active = false;
        // Every run of ShowBubble adds the listener again, so without this they would pile up.
        btnBlur.ClearListeners();
        AudioManager.Instance.PlayButtonAudio();
    }
}
