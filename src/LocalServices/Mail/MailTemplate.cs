using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>A mail of mails.json, in all languages.</summary>
/// <param name="Day">In the series: days after the player's first look at the mailbox.</param>
sealed record MailTemplate(
    int Day, MailType Type, Wording Title, Wording Content, Wording Sender, JArray? Gift, JObject? Extension, int? DaysValid)
{
    /// <param name="name">Takes the place of "{name}".</param>
    public Mail For(Account reader, string name = "")
    {
        return new(Type, Fill(Title), Fill(Content), Fill(Sender))
        {
            Gift = Gift == null ? "" : Json.Text(Gift),
            Extension = Extension == null ? "" : Json.Text(Extension),
            Lifetime = DaysValid is { } days ? TimeSpan.FromDays(days) : null,
        };

        string Fill(Wording text) => text.In(reader.Language).Replace("{name}", name);
    }
}
