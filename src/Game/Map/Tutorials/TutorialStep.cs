/// <summary>One step: up to three holes in the darkness, a bubble, and what a tap does. A flag is on when it is 1.</summary>
public sealed class TutorialStep
{
    public int allow_tap_bg;
    public string bg_action_name = "";
    public string obj_focus = "";
    public int w_focus, h_focus;
    public int is_circle = 1;
    public string action_name = "";
    public int enable_focus2;
    public string obj_focus2 = "";
    public int w_focus2 = -1, h_focus2 = -1;
    public string action_name2 = "";
    public int enable_focus3;
    public string obj_focus3 = "";
    public int w_focus3 = -1, h_focus3 = -1;
    public string action_name3 = "";
    public float delay_focus;

    /// <summary>With auto_next_step: how long the step stays.</summary>
    public float delay_show;
    public int auto_next_step;
    public int is_hand;
    public int hand_dir;

    /// <summary>1: the first hole wants a long press.</summary>
    public int check_hold;
    public int show_blur = 1;
    public int delay_show_blur;
    public int show_bubble;
    public string key_multi = "";
    public float pos_bubbleX, pos_bubbleY;
    public int show_tap;
    public int face_type;

    /// <summary>1: the tutorial counts as done from this step on.</summary>
    public int force_save_key;
}
