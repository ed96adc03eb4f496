/*
 * Turns a picture name into a sprite: each public lookup fixes the atlas and ends in Find, so
 * hotel 3's coin is "coin3" in common_atlas.
 */
using Lobbyhop.Host.Drawing;

/// <summary>Pictures that many screens share.</summary>
public static class CommonResources
{
    public static Sprite? GetSpriteCommonAtlas(string name) => Find("common_atlas", name);
    public static Sprite? GetSpriteShopAtlas(string name) => Find("shop_atlas", name);
    public static Sprite? GetSpriteChatAtlas(string name) => Find("chat_atlas", name);
    public static Sprite? GetSpriteFashionAtlas(string name) => Find("fashion_atlas", name);

    /// <summary>Every hotel has its own coins.</summary>
    public static Sprite? LoadIconCoin(int id) => GetSpriteCommonAtlas("coin" + id);

    /// <summary>
    /// The result can be null, so callers check it before replacing a picture.
    /// </summary>
    static Sprite? Find(string atlas, string name) => Stage.Current.Pictures.Atlas(atlas).Find(name);
}
