/*
 * Reads settings, download list, country names, store and drawing tables, and checks that what
 * they name exists. Files with a type of their own go through Check, while the tables of
 * Workshop.Stage are simply touched inside Try, so that a failure in getting them comes out. Names
 * are then looked up in the content, the store or the country list.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.LocalServices;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Pack.Checks;

/// <summary>Settings, downloads, countries, the store, and the lists of pictures, styles and effects.</summary>
public sealed class SettingsCheck : FileCheck
{
    protected override void Check()
    {
        var content = Workshop.Content;
        Check<GameSettings>("settings/game.json");
        Check<List<ModelDownload>>("remote_config/remote_config.json");
        Check<Dictionary<string, string>>("server/countries.json", names =>
        {
            foreach (string path in content.List("countries").Where(path => path.EndsWith(".json")))
                Check<Dictionary<string, string>>(path, translated =>
                {
                    foreach (string code in translated.Keys) Require(names.ContainsKey(code), $"There is no country '{code}'.", code);
                });
        });
        Check<Catalogue>("store/products.json", CheckStore);
        // The answer does not matter; asking is enough to bring out a failure in getting the
        // styles.
        Try(() => Workshop.Stage.TextStyles.Has("any"));
        Try(CheckEffects);
        Try(() => _ = new PictureTable(content));
        CheckPictureLists();
    }

    void CheckEffects()
    {
        _ = Workshop.Stage.EffectTable.Names;
        foreach (string path in Workshop.Content.List("effects"))
            Check<JObject>(path, effects =>
            {
                foreach (string picture in effects.SelectTokens("*.pictures[*]").Select(name => (string)name!))
                    Require(Workshop.Stage.Pictures.Has("brand/fx/" + picture), $"There is no picture '{picture}' in art/brand/fx.",
                        picture);
            });
    }

    void CheckPictureLists()
    {
        // Without the art/ prefix, an entry ending in a slash can be matched as the start of a
        // path below art.
        var paths = Workshop.Content.List("").Select(path => path.StartsWith("art/") ? path["art/".Length..] : path).ToList();
        // Names are compared without folder or extension, so art/a/b.svg satisfies the entry b.
        var pictures = Workshop.Content.List("art").Select(Path.GetFileNameWithoutExtension).ToHashSet();
        // Only the first word of a line counts, and blank lines and those starting with # are
        // skipped. An entry ending in / needs at least one path that begins with it.
        foreach (string path in Workshop.Content.List("art").Where(path => path.EndsWith("/pictures.txt")))
            foreach (var (index, line) in Workshop.Content.ReadText(path)!.Split('\n').Index())
                if (line.Split(' ')[0].Trim() is var name and not ("" or ['#', ..]))
                    if (name.EndsWith('/') ? !paths.Exists(file => file.StartsWith(name)) : !pictures.Contains(name))
                        Report(path, index + 1, $"There is no picture '{name}'.");
    }

    void CheckStore(Catalogue store)
    {
        foreach (var product in store.Products)
        {
            RequireText(product.Title);
            RequirePicture(product.Picture);
        }
        // The other direction is left free: the store may hold a product that the table does not
        // name.
        foreach (var product in Workshop.Read<List<IAPModel>>("tables/table_iap.json"))
            Require(store.Find(product.id) != null, $"The store lacks '{product.id}', which table_iap.json names.");
    }
}
