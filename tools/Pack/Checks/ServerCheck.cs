/*
 * Reads the server's content files as the types the program has for them and checks that what one
 * file names exists in the others. Check goes through the files in turn, and for many of them a
 * callback looks at the parsed value or picks places out of the file with Parts and a JSON path.
 * The helpers call Parts without naming a file, so they belong inside the callback of the file
 * they are about. Tables and settings to compare with are read through Workshop.
 */
using Lobbyhop.LocalServices;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Pack.Checks;

/// <summary>The game's own server can read its content, the game what the server hands on, and all that it names is there.</summary>
public sealed class ServerCheck : FileCheck
{
    const string Data = "server/data/";

    protected override void Check()
    {
        Check<JObject>("server/remote.json", CheckParameters);
        Check<List<ModelDownload>>("server/content/remote_config.json");
        Check<MadeUpPlayer[]>(Data + "players.json", CheckPlayers);
        Check<EventCalendar>(Data + "events.json", events =>
        {
            CheckRewards("tournament..[?(@.type)]");
            CheckPauses(events.StageEvents);
            string salt = Workshop.Read<GameSettings>("settings/game.json").scoreSalt;
            Require(events.ScoreSalt == salt, "scoreSalt is not that of settings/game.json.", "scoreSalt");
        });
        Check<Language[]>(Data + "languages.json", CheckTranslations);
        Check<ChatSettings>(Data + "chat.json", _ => CheckChat());
        Check<GiftCodes.Content>(Data + "gift_codes.json", _ =>
        {
            RequireDifferent("$..code");
            CheckRewards("$..reward[*]");
        });
        Check<Mailboxes.Templates>(Data + "mails.json", mails =>
        {
            // Only a step back is a fault: days 1, 3, 3 pass, while 1, 3, 2 reports series[2]. The
            // first mail has none before it, so the loop starts at 1.
            for (int i = 1; i < mails.Series.Length; i++)
                Require(mails.Series[i].Day >= mails.Series[i - 1].Day,
                    $"This mail comes late or never: the one before it is sent on day {mails.Series[i - 1].Day}.", $"series[{i}]");
            RequireEnglish("$..['title','sender','content']");
            CheckRewards("$..gift[*]");
            foreach (var (_, term) in Parts<string>("$..button_key_multi")) RequireText(term);
        });
        Check<ServerPopup[]>(Data + "popups.json", CheckPopups);
        // ToList runs through the whole result, so a fault that appears only while the pictures
        // are being produced still arises inside Try.
        foreach (string path in Workshop.Content.List("server").Where(path => path.EndsWith(".svg")))
            Try(() => ContentException.Name(path, () => new ReadPictures().Make(path, Workshop).ToList()));
    }

    void CheckParameters(JObject parameters)
    {
        foreach (string name in parameters.Properties().Select(p => p.Name))
        {
            // A name passes only if it is listed here and its value yields something when read as
            // the type beside it. A new parameter therefore needs its own case, or it is reported.
            bool isAsked = name switch
            {
                "api_config_LIVE" => Parts<APIServerCfg>(name).Any(),
                "config_ads_android" => Parts<AdsConfig>(name).Any(),
                "remote_db_android_live" => Parts<ModelDownload>(name).Any(),
                _ => false,
            };
            Require(isAsked, $"The game asks for no '{name}'.", name);
        }
    }

    void RequireDifferent(string places)
    {
        var seen = new HashSet<string>();
        // Add returns false from the second appearance on, so the first place of a value is not
        // reported and each later one is.
        foreach (var (place, value) in Parts<string>(places)) Require(seen.Add(value), $"{value} is there twice.", place);
    }

    void RequireEnglish(string places)
    {
        foreach (var (place, text) in Parts<Wording>(places))
            Require(text.ContainsKey("en"), "This text has no 'en', which stands in for missing languages.", place);
    }

    void CheckPlayers(MadeUpPlayer[] players)
    {
        RequireDifferent("[*].id");
        var avatars = Workshop.Read<List<UserAvatarData>>("tables/table_user_avatar.json");
        var countries = Workshop.Read<Dictionary<string, string>>("server/countries.json");
        foreach (var (index, player) in players.Index())
        {
            Require(avatars.Exists(avatar => avatar.id == player.Avatar), $"There is no avatar {player.Avatar}.", $"[{index}]");
            Require(countries.ContainsKey(player.Country), $"There is no country '{player.Country}'.", player.Country);
        }
    }

    /// <summary>No chapter waits for an event's next round.</summary>
    void CheckPauses(StageEvent[] events)
    {
        var quests = Workshop.Read<List<ChapterData>>("tables/table_chapter.json").SelectMany(chapter => chapter.list_quest);
        foreach (var count in quests.Select(quest => quest.config_count).Where(c => c.count_type == CountType.event_complete_level))
        {
            string protocol = count.event_type == EventTypeIngame.tulip ? "event_tulip_get_current_with_type" : "event_wt_get_current";
            // FindIndex gives -1 when the calendar lacks the event, which fails the rule before
            // the array is touched. Otherwise a round must last at least until the next begins: 7
            // days every 7 leaves no gap and passes, 5 days every 7 is reported.
            int index = Array.FindIndex(events, e => e.Protocol == protocol);
            Require(index >= 0 && events[index].Schedule.Days >= events[index].Schedule.EveryDays,
                "A quest counts the levels of this event, which pauses between its rounds.", $"stageEvents[{index}].schedule");
        }
    }

    /// <summary>The game finds its texts by the code of the system's language, and the server its own.</summary>
    void CheckCodes(Language[] languages)
    {
        var seen = new HashSet<string>();
        foreach (var texts in (Workshop.Texts ?? []).Values)
        {
            // Texts without a language_code are skipped. A repeated code is reported where it
            // returns and not also compared with languages.json, so one entry gives one report.
            if (!texts.TryGetValue("language_code", out var code)) continue;
            if (!seen.Add(code.Says)) Report(code.File, code.Line, $"Another language has the code '{code.Says}' too.");
            else if (!Array.Exists(languages, language => language.Code == code.Says))
                Report(code.File, code.Line, $"There is no language '{code.Says}' in server/data/languages.json.");
        }
    }

    void CheckTranslations(Language[] languages)
    {
        CheckCodes(languages);
        foreach (string path in Workshop.Content.List(Data).Where(path => path.EndsWith(".json")))
            Check<JContainer>(path, _ =>
            {
                // The filter picks objects that have an 'en' entry; texts without one are not
                // looked at here. With the languages en and de, the keys en, de and xx leave xx,
                // reported at the object's place followed by .xx.
                foreach (var (place, texts) in Parts<Dictionary<string, string>>("$..[?(@.en)]"))
                    foreach (string code in texts.Keys.Except(languages.Select(language => language.Code)))
                        Require(false, $"There is no language '{code}' in languages.json.", $"{place}.{code}");
            });
    }

    void CheckChat()
    {
        RequireEnglish("$..text");
        foreach (var (place, speaker) in Parts<int>("$..by"))
            Require(speaker is >= 0 and < MadeUpTalk.Speakers, $"The speakers are 0 to {MadeUpTalk.Speakers - 1}.", place);
        var categories = Workshop.Read<TableChat>("tables/table_chat.json").sticker_data;
        // The pattern fits an array of exactly two numbers, the category and then the sticker's
        // id, so [1] or [1, 2, 3] fails whatever the table holds. The id is looked for only within
        // that category.
        foreach (var (place, sticker) in Parts<int[]>("$..sticker"))
            Require(sticker is [var category, var id] && categories.Exists(c => c.id == category && c.items.Exists(s => s.id == id)),
                $"There is no sticker [{string.Join(", ", sticker)}].", place);
    }

    void CheckRewards(string places)
    {
        // JSON can hold a number that no member of the enum has and still be read, so the type is
        // tested too. A count of 0 fails.
        foreach (var (place, reward) in Parts<GameRewardItem>(places))
            Require(Enum.IsDefined(reward.type) && reward.number > 0, $"{reward.number} of the type {reward.type} is no reward.", place);
    }

    void CheckPopups(ServerPopup[] popups)
    {
        RequireDifferent("[*].firstId");
        var products = Workshop.Read<List<IAPModel>>("tables/table_iap.json");
        foreach (var (place, id) in Parts<string>("$..productId"))
            Require(products.Exists(product => product.id == id), $"'{id}' is sold, but it is not in table_iap.json.", place);
        var store = Workshop.Read<Catalogue>("store/products.json");
        foreach (var (place, id) in Parts<string>("$..product_id")) Require(store.Find(id) != null, $"The store lacks '{id}'.", place);
        foreach (var (_, picture) in Parts<string>("$..image")) RequirePicture(picture);
        foreach (var (_, popup) in Parts<EventPopupData>("[*].record")) CheckPack(popup.bundle_name, popup.asset_url);
        foreach (var (_, popup) in Parts<EventPopupDataParams>("[*].conditions"))
            if (popup.button_url is { } address) CheckPack(popup.button_bundle_name!, address);
        foreach (var popup in popups.Where(popup => popup.Gift != null)) RequireText(popup.Gift!.ClaimedMessage);
    }

    void CheckPack(string name, string address)
    {
        // The address is compared only once the layout is known to exist, so a misspelt name gives
        // one fault, not two. A popup named a must have the address /popups/a.zip.
        if (!Workshop.Stage.Layouts.Has("EventPopups/" + name)) Require(false, $"There is no layout EventPopups/{name}.xml.", name);
        else Require(address == $"/popups/{name}.zip", $"'{name}' comes as /popups/{name}.zip, not as {address}.", address);
    }
}
