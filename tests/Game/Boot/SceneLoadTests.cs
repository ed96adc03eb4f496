/*
 * Checks the two ways of loading a scene without activating it: behind the second loading screen
 * and behind a bar that the caller draws. In both, the callback for the end must wait until the
 * scene is activated.
 */
namespace Lobbyhop.Tests;

public sealed class SceneLoadTests
{
    [Fact]
    public void The_second_loading_screen_holds_a_scene_until_it_is_activated_and_then_goes()
    {
        using var game = new WholeGame(new() { Won = 5 });
        game.ClearMap();
        LoadingController? popup = null;
        int done = 0;
        GameSceneManager.Instance.LoadSceneNew(SCENE_NAME.MAP, allowSceneActivation: false, () => done++, opened => popup = opened);
        Assert.IsType<LoadingControllerNew>(popup);
        game.WaitUntil(() => popup.txtLoading.Text == "Loading 100%");
        // Gives a scene that is fully loaded time to activate by mistake.
        game.Run(2);
        Assert.Equal(0, done);

        GameSceneManager.Instance.ActiveScene();
        game.WaitUntil(() => done == 1);
        // The screen outlives the callback for a moment and is gone .3 later.
        Assert.True(popup.Alive);
        game.Run(.3f);
        Assert.False(popup.Alive);
    }

    [Fact]
    public void A_scene_can_also_be_held_behind_a_bar_of_the_callers_own()
    {
        using var game = new WholeGame(new() { Won = 5 });
        game.ClearMap();
        // A value that no progress report would give, so it shows that none has come.
        float filled = -1;
        int done = 0;
        GameSceneManager.Instance.LoadSceneCustom(SCENE_NAME.MAP, allowSceneActivation: false, part => filled = part, () => done++);
        game.Run(3);
        Assert.Equal((-1, 0), (filled, done));
        GameSceneManager.Instance.ActiveSceneCustom();
        game.WaitUntil(() => done == 1);
        Assert.Equal(1, filled);
    }
}
