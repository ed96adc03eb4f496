using Lobbyhop.Host.Storage;
using Newtonsoft.Json;

namespace Lobbyhop.LocalServices;

/// <summary>What the local store sells: content/store/products.json.</summary>
sealed record Catalogue(string Currency, List<Catalogue.Entry> Products)
{
    /// <param name="Title">A term.</param>
    public sealed record Entry(string Id, decimal Price, string Title, string Picture);

    /// <summary>Null if the file is missing.</summary>
    public static Catalogue? Read(Content content) =>
        content.ReadText("store/products.json") is { } text ? JsonConvert.DeserializeObject<Catalogue>(text) : null;

    public Entry? Find(string productId) => Products.Find(entry => entry.Id == productId);
}
