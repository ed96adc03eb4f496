/*
 * Checks how terms become text: through labels, direct lookups, layouts and the language picker. A
 * label remembers its term and parameters, so it changes with the language, while a looked-up
 * string stays as it was fetched. Each test starts a game of its own and compares the label with a
 * fresh lookup, so no translation but the English one is written out here.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Tests;

public sealed class TextTests
{
    [Fact]
    public void Labels_follow_the_language_that_the_player_taps_and_the_next_start_remembers_it()
    {
        using var game = new InterfaceGame();
        var label = new Node("label", game.Canvas).Add<Label>();
        label.SetTextI18n("loading", "NUM", 50);
        // Fetched before the tap, so it must still read "Language" once German is chosen.
        var fetched = I18nExtension.GetTextI18n("language");

        var picker = game.Open<UILanguage>(UIConstants.UILanguage);
        var rows = picker.languageRoot.GetAllBelow<LanguageItem>().ToList();
        var german = rows.Find(static row => row.data.name == "German")!;
        game.Tap(german.btnSelect);
        Assert.Equal(("German", "Language"), (I18nManager.Instance.GetCurrentLanguage(), fetched));
        Assert.Equal(I18nExtension.GetTextI18n("loading", "NUM", 50), label.Text);
        Assert.Equal(german, Assert.Single(rows, static row => row.selectedObject.Active));
        // New tables read the remembered choice afresh, as the next start would.
        Assert.Equal("German", new TermTables().CurrentLanguage);
    }

    [Fact]
    public void The_first_start_speaks_the_systems_language_if_it_can()
    {
        using (new InterfaceGame(language: "de")) Assert.Equal("German", I18nManager.Instance.GetCurrentLanguage());
        // No language goes with "xx", so English steps in.
        using (new InterfaceGame(language: "xx")) Assert.Equal("English", I18nManager.Instance.GetCurrentLanguage());
    }

    [Fact]
    public void What_is_no_term_is_shown_as_it_is()
    {
        using var game = new InterfaceGame();
        var label = new Node("label", game.Canvas).Add<Label>();
        label.SetTextI18n("OK");
        label.SetTextI18n("no such term", "NUM", 1);
        I18nManager.Instance.ChangeLanguage("German");
        Assert.Equal("no such term", label.Text);
        Assert.Equal("no such term", I18nExtension.GetTextI18n("no such term", "NUM", 1));
        // Both the label and the direct lookup ask for the missing term, yet just one error is
        // expected. Take also has to name all that was logged, so a complaint about "OK" would
        // fail here too.
        Assert.Equal(["Term not Existed : no such term"], LoggedErrors.Take());
    }

    [Fact]
    public void A_layouts_parameters_fill_its_text_in_every_language_until_the_code_gives_others()
    {
        using var game = new InterfaceGame();
        // NUM is given twice and the later pair wins, hence 2% and not 1%.
        var label = game.Make("""
            <text>
              <I18nText term="loading"><i18n_params><pair key="NUM" value="1"/><pair key="NUM" value="2"/></i18n_params></I18nText>
            </text>
            """).Get<Label>()!;
        Assert.Equal("Loading 2%", label.Text);
        I18nManager.Instance.ChangeLanguage("German");
        Assert.Equal(I18nExtension.GetTextI18n("loading", "NUM", 2), label.Text);
        label.SetTextI18n("loading", "NUM", 3);
        Assert.Equal(I18nExtension.GetTextI18n("loading", "NUM", 3), label.Text);
    }
}
