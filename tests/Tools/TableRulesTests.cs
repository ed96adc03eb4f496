/*
 * Puts mistakes into the game's real content and asserts that the packer's checks tell of them.
 * Problems mounts a pack with one changed file over the content folder, so the files on disk stay
 * as they are, and runs the given checks. Its shorter form runs TableCheck alone and joins the
 * messages. The tests replace literal text of real files, so whoever edits that content may have
 * to adapt the cases here.
 */
using System.IO.Compression;
using Lobbyhop.Host.Storage;
using Lobbyhop.Pack;
using Lobbyhop.Pack.Checks;
using Lobbyhop.Pack.Checks.Hotels;

namespace Lobbyhop.Tests;

public sealed class TableRulesTests : IDisposable
{
    /// <summary>
    /// Serves as the workshop's kept folder and also holds the changed pack.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("rules").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// For tests that look for a piece of a message and don't care about its file or line.
    /// </summary>
    string Problems(string path, params (string Old, string New)[] changes) =>
        string.Join('\n', Problems([new TableCheck()], path, changes).Select(problem => problem.Text));

    /// <summary>What the packer says of the game's content with these changes to one file.</summary>
    List<ContentProblem> Problems(ICheck[] checks, string path, params (string Old, string New)[] changes)
    {
        using var workshop = new Workshop(GameContent.Folder, folder);
        string pack = Path.Combine(folder, "changed.pack");
        // Both are closed at the end of this statement, and they must be before the pack is
        // mounted, since a zip gets its directory only on closing. Create refuses an existing
        // file, so a test can call this once. The changes apply in turn, each to every occurrence;
        // text that isn't found changes nothing and raises no error.
        using (var zip = ZipFile.Open(pack, ZipArchiveMode.Create))
        using (var file = new StreamWriter(zip.CreateEntry(path).Open()))
            file.Write(changes.Aggregate(workshop.Content.ReadText(path)!, (text, change) => text.Replace(change.Old, change.New)));
        workshop.Content.Mount(pack);
        // The spread runs the checks here, while the workshop is open. A lazy sequence would run
        // them after its disposal.
        return [.. checks.SelectMany(check => check.Run(workshop))];
    }

    static int LineOf(string path, string text) =>
        File.ReadAllText(Path.Combine(GameContent.Folder, path)).Split(text)[0].Count(letter => letter == '\n') + 1;

    /// <summary>
    /// Each case holds a file, a text in it and the mistake that replaces it. The first occurrence
    /// of the text must be on the line that the check tells. A text that begins with a brace and a
    /// line break therefore expects the line of the brace, and it matches only where lines end in a
    /// plain \n.
    /// </summary>
    [Theory]
    [InlineData("settings/game.json", "\"salt\"", "\"slat\"")]
    [InlineData("styles/common.json", "#ffe9c4", "#ffe9")]
    [InlineData("effects/common.json", "pictures", "pictrues")]
    [InlineData("effects/hotels.json", "steam", "staem")]
    [InlineData("people/rig.json", "\"parent\": \"hips\"", "\"parent\": \"hip\"")]
    [InlineData("sounds/instruments.txt", "2:.05:.6 3.93", "2:.05:.6 wide")]
    [InlineData("layouts/Map/UILanguage.xml", "\"language\"", "\"langage\"")]
    [InlineData("layouts/GamePlay/UIGoal.xml", "\"Talk\"", "\"Tlak\"")]
    [InlineData("layouts/Common/Shade.xml", "picture", "pictrue")]
    [InlineData("layouts/Hotels/hotel2.xml", "soup,waffle", "soup,wafle")]
    [InlineData("hotels/hotel2/UpgradeConfig.json", "soup_kettle\", \"level\": 1", "soup\", \"level\": 1")]
    [InlineData("hotels/hotel2/UpgradeConfig.json", "\"img\": \"fireplace-2", "\"img\": \"fire-2")]
    [InlineData("store/products.json", "gem_pack_2", "gem_pack_22")]
    [InlineData("store/products.json", "0.99", "\"0,99\"")]
    [InlineData("texts/German/tables.json", "\"de\"", "\"en\"")]
    [InlineData("texts/German/tables.json", "\"de\"", "\"fr\"")]
    [InlineData("hotels/hotel1/DataFile.json", "\"12\": {", "\"12\": {}, \"12\": {")]
    [InlineData("countries/German.json", "AE", "AEE")]
    [InlineData("art/pictures.txt", "bar_frame", "bar_fram")]
    [InlineData("figures/hand/rig.json", "bone\"", "bonn\"")]
    [InlineData("server/remote.json", "min_level", "min_levle")]
    [InlineData("server/data/players.json", "\"CH\"", "\"CHH\"")]
    [InlineData("server/data/players.json", "900002", "900001")]
    [InlineData("server/data/players.json", "\"name\": \"Ladina\",", "")]
    [InlineData("server/data/events.json", "\"everyDays\": 14, \"days\": 14", "\"everyDays\": 14, \"days\": 10")]
    [InlineData("server/data/popups.json", "unlock_lvl", "unlok_lvl")]
    [InlineData("server/data/popups.json", "lobbyhop.bundle.1", "lobbyhop.bundle.11")]
    [InlineData("server/data/popups.json", "\"bundle_1\"", "\"bundle_11\"")]
    [InlineData("server/data/popups.json", "20000", "10000")]
    [InlineData("server/data/chat.json", "\"en\": \"Good morning from my lobby!\",", "")]
    [InlineData("server/data/chat.json", "\"by\": 3, \"text\": { \"en\": \"Wait", "\"by\": 4, \"text\": { \"en\": \"Wait")]
    [InlineData("server/data/mails.json", "\"de\": \"Zur Begr", "\"dee\": \"Zur Begr")]
    [InlineData("server/data/mails.json", "\"en\": \"A welcome gift\",", "")]
    [InlineData("server/data/mails.json", "{\n      \"day\": 30", "{\n      \"day\": 3")]
    [InlineData("games/BallSort/level_config_new.json", "90, \"min_level\": 1", "90, \"min_level\": 2")]
    [InlineData("tables/table_map.json", "icon_3", "icn_3")]
    [InlineData("tables/table_vip_pack.json", "640", "641")]
    [InlineData("tables/table_spin_wheel.json", "52", "32")]
    [InlineData("tables/table_language.json", "\"German\"", "\"Deutsch\"")]
    [InlineData("tables/table_achievement.json", "{\n    \"id\": 203, \"hotelId\": 2", "{\n    \"id\": 203, \"hotelId\": 1")]
    [InlineData("tables/table_tutorial_map.json", "btnChapter", "btnChaptr")]
    [InlineData("tables/table_tutorial_map.json", "open_chapter", "open_chaptr")]
    [InlineData("tables/table_user_avatar.json", "face_guest_student", "face_guest_studnt")]
    public void A_mistake_is_told_with_its_file_and_line(string path, string old, string mistake)
    {
        // All these checks run for each case, so a mistake must not make another check complain
        // about a different place.
        ICheck[] checks = [new SettingsCheck(), new ServerCheck(), new PersonCheck(), new TableCheck(), new ScoreCheck(), new LayoutCheck(),
            new HotelCheck(), new LevelCheck(), new DownloadCheck(), new DuplicateKeyCheck(), new MiniGameCheck()];
        var problems = Problems(checks, path, (old, mistake));
        // Several messages may concern the same mistake, so equal places count once. No message at
        // all fails too.
        Assert.Equal([(path, LineOf(path, old))], problems.Select(problem => (problem.File, problem.Line)).Distinct());
    }

    [Fact]
    public void A_quest_that_names_what_does_not_exist_fails_the_build()
    {
        // Seven mistakes in one build, each with its own message below, which shows that the check
        // goes on after the first. The brace after "goal": 5 belongs to the text, so that only a
        // goal at the end of its object matches.
        string problems = Problems("tables/table_chapter.json", ("\"hotel\": 4", "\"hotel\": 9"), ("\"item_id\": 2", "\"item_id\": 66"),
            ("waffle", "wafer"), ("\"fashion_id\": 4", "\"fashion_id\": 44"), ("\"game_id\": 3", "\"game_id\": 7"),
            ("\"goal\": 5 }", "\"goal\": 55 }"), ("\"event_type\": 1, \"goal\": 3", "\"event_type\": 1, \"goal\": 300"));

        Assert.All(["no hotel 9", "no item 66", "no 'wafer'", "no outfit 44", "no mini-game 7", "hotel 1 has no level 55",
            "its event has fewer levels"], says => Assert.Contains(says, problems));
    }

    /// <summary>
    /// Unlike outfit 44 above, outfit 11 exists, so the complaint is about which outfit the quest
    /// asks for.
    /// </summary>
    [Fact]
    public void A_quest_for_a_dear_outfit_fails_the_build() =>
        Assert.Contains("outfit 11 is not", Problems("tables/table_chapter.json", ("\"fashion_id\": 5", "\"fashion_id\": 11")));

    /// <summary>
    /// The expected texts show the rate for outfit 11: 140 cards come to 210 gems and 120 to 180,
    /// which is 1.5 gems a card. The real 133 cards come to 199.5, which fits the price of 200; a
    /// deviation either way fails. The two achievement cases part a goal beyond the last level, 55,
    /// from goals out of order, 16 before 8.
    /// </summary>
    [Theory]
    [InlineData("tables/table_fashion.json", "\"number_card\": 133", "\"number_card\": 140", "Outfit 11 costs 200 gems, but 210")]
    [InlineData("tables/table_fashion.json", "\"number_card\": 133", "\"number_card\": 120", "Outfit 11 costs 200 gems, but 180")]
    [InlineData("tables/table_shop_mini_game.json", "\"cost\": 7", "\"cost\": 8", "cards for a 'Rocket' cost more")]
    [InlineData("tables/table_bundle.json", "1800", "2000", "Nobody should buy pack 5")]
    [InlineData("tables/table_iap_item.json", "1800", "1600", "Nobody should buy pack 7")]
    [InlineData("tables/table_fashion.json", "\"unlock_hotel_level\": 24", "\"unlock_hotel_level\": 54", "hotel 1 has no level 54")]
    [InlineData("tables/table_fashion.json", "\"prefab_name\": \"waiter_2", "\"prefab_name\": \"waiter_22", "no person 'waiter_22'")]
    [InlineData("tables/table_fashion.json", "\"gameplay_prefab\": \"waiter_2", "\"gameplay_prefab\": \"receptionist_2",
        "receptionist_2.xml is not one of outfit 3's wearer")]
    [InlineData("tables/table_bundle_ui.json", "map4", "map44", "Hotel 4 has no map")]
    [InlineData("tables/table_mini_game.json", "MemoryGrid/MemoryGrid", "Memory/MemoryGrid", "where the game is unpacked")]
    [InlineData("server/data/events.json", "\"halloween\"", "\"haloween\"", "no event of the type 'halloween'")]
    [InlineData("tables/table_achievement.json", "[8, 16, 24, 32, 40]", "[8, 16, 24, 32, 55]", "hotel 1 has no level 55")]
    [InlineData("tables/table_achievement.json", "[8, 16, 24, 32, 40]", "[16, 8, 24, 32, 40]", "its goals do not rise")]
    public void What_nobody_should_buy_or_can_ever_reach_fails_the_build(string path, string old, string worse, string says) =>
        Assert.Contains(says, Problems(path, (old, worse)));

    [Fact]
    public void A_villa_whose_prices_do_not_fit_its_gifts_and_the_levels_fails_the_build()
    {
        // The comma after the 1 keeps prices such as 10 from matching. Every item that cost 1 now
        // costs 100, which has to upset three separate rules: the tutorial, the gifts of a stage
        // and the sum of all levels.
        string problems = Problems("decoration/Decorate1/ItemDatas.json", ("\"card_require\": 1,", "\"card_require\": 100,"));

        Assert.All(["The tutorial decorates", "The gifts of stage 1", "all levels together"], says => Assert.Contains(says, problems));
    }

    [Fact]
    public void An_item_of_the_villa_that_is_listed_but_not_placed_fails_the_build()
    {
        // One change makes two mistakes: item 9 is listed but no longer placed, and 99 is placed
        // but not listed.
        var problems = Problems([new TableCheck()], "layouts/Decorate/decobundle1.xml", ("id=\"9\"", "id=\"99\""));

        const string Items = "decoration/Decorate1/ItemDatas.json", Scene = "layouts/Decorate/decobundle1.xml";
        // The order counts here, the list before the scene. LineOf reads the unchanged scene,
        // where id="9" still stands.
        Assert.Equal([(Items, LineOf(Items, "\"item_id\": 9,")), (Scene, LineOf(Scene, "id=\"9\""))],
            problems.Select(problem => (problem.File, problem.Line)));
    }

    [Fact]
    public void A_layout_that_names_one_of_several_pictures_is_told_which_there_are()
    {
        // Pictures named "10" lie in more than one folder, so the bare name is ambiguous. The
        // message has to offer the paths to choose from, and Single allows no second problem.
        var problems = Problems([new LayoutCheck()], "layouts/Map/UISpinWheel.xml", ("\"wheel_hub\"", "\"10\""));

        Assert.Contains("art/games/LinkDot/dots/10.svg. Say which folder.", Assert.Single(problems).Text);
    }

    /// <summary>
    /// The old values are 3 days, 8 hours and 3 hours; 9,000,000 seconds are about 104 days. The
    /// last column is the name that the message uses for the reward, which differs between the
    /// files.
    /// </summary>
    [Theory]
    [InlineData("tables/table_bundle.json", "259200", "InfiniteLives")]
    [InlineData("tables/table_tulip_pack.json", "28800", "HEART_TULIP")]
    [InlineData("server/data/events.json", "10800", "InfiniteLives")]
    public void Unlimited_hearts_above_their_cap_fail_the_build(string path, string seconds, string type) =>
        Assert.Contains($"9000000 seconds of {type}", Problems(path, (seconds, "9000000")));
}
