/*
 * Builds its example cells and category tabs once from the chat table, while the sticker cells are
 * rebuilt at each choice of a category. A tap on a cell hides the panel and raises StickerChosen
 * or ExampleChosen; UIChat listens to both and does the sending. Showing the panel means
 * activating its node, which selects the first category again.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The panel of stickers and example messages. It hides when one is chosen.</summary>
public sealed class UIChatSticker : Component
{
    public Button btnOutSide = null!;
    public ScrollView scrollSticker = null!;
    public Node chatStickerCateRoot = null!, chatExampleMsgRoot = null!;

    // Templates.
    public Node chatStickerCateItem = null!, chatStickerItem = null!, chatExampleMsgItem = null!;

    /// <summary>
    /// In the table's order; each tab is paired with its category so that OnCateSelect can tell
    /// which one to highlight.
    /// </summary>
    readonly List<(ChatStickerCateItem Tab, ChatStickerCateData Category)> tabs = [];

    /// <summary>With the ids of the category and the sticker.</summary>
    public event Action<int, int>? StickerChosen;
    public event Action<ChatExampleMsg>? ExampleChosen;

    static TableChat Table => TableManager.Instance.tableChat;

    protected override void OnCreate()
    {
        btnOutSide.AddListener(Hide);
        foreach (var example in Table.example_msg)
        {
            var cell = AddCell(chatExampleMsgItem, chatExampleMsgRoot, () => ExampleChosen?.Invoke(example));
            cell.GetBelow<Label>()!.SetTextI18n(example.msg);
        }
        foreach (var category in Table.sticker_data)
        {
            var tab = chatStickerCateItem.Copy(chatStickerCateRoot).Get<ChatStickerCateItem>()!;
            tab.Node.Active = true;
            tab.Init(category, () => OnCateSelect(category));
            tabs.Add((tab, category));
        }
    }

    /// <summary>
    /// With no categories in the table nothing is selected and the sticker area stays as it is.
    /// </summary>
    protected override void OnEnable()
    {
        if (tabs is [var first, ..]) OnCateSelect(first.Category);
    }

    void OnCateSelect(ChatStickerCateData selected)
    {
        foreach (var (tab, category) in tabs) tab.ShowSelected(category == selected);
        // ToArray takes a snapshot, because destroying a child may change the collection being
        // walked.
        foreach (var old in scrollSticker.Content.Children.ToArray()) old.Destroy();
        foreach (var sticker in selected.items)
        {
            var cell = AddCell(chatStickerItem, scrollSticker.Content, () => StickerChosen?.Invoke(selected.id, sticker.id));
            var icon = cell.Find("imgIcon")!;
            icon.At = new(sticker.pos_x, sticker.pos_y);
            icon.Get<Image>()!.Sprite = CommonResources.GetSpriteChatAtlas(sticker.resource);
        }
        // 1 is the top, so a new category does not open at the old one's scroll position.
        scrollSticker.VerticalPosition = 1;
    }

    Node AddCell(Node template, Node parent, Action onChosen)
    {
        var cell = template.Copy(parent);
        cell.Active = true;
        // Hide is registered ahead of the choice, for stickers and examples alike.
        cell.Get<Button>()!.AddListener(Hide);
        cell.Get<Button>()!.AddListener(onChosen);
        return cell;
    }

    void Hide() => Node.Active = false;
}
