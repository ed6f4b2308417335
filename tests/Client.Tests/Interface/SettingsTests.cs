/*
 * Works the settings, key and rename windows as a player would and checks what the game then
 * remembers. Most tests click and type in a session at home, and the tests of persistence restart
 * that session to see what was stored. Open brings up the settings window, and the local function
 * Change goes on from there to the key window. Stored keys and starred words are tested without a
 * session, on KeyboardActions and Censor themselves.
 */
using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Assets;
using Murvel.Platform.Input;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;
using Murvel.Shared.Authoring;

namespace Murvel.Client.Tests.Interface;

public sealed class SettingsTests
{
    [Fact]
    public void SettingsSurviveARestart()
    {
        // No language is chosen at the start, so the one found after the restart must come from
        // the click in the list.
        using var play = PlaySession.AtHome(options: new() { Settings = settings => settings with { Language = null } });
        var fps = play.Game.QualityManager.TargetFps;
        Open(play).Click("musicToggle").Click("soundToggle").Click("lessButton").Click("targetFpsToggle").Click("quality1").Click("languageSelectButton");
        play.Click(play.Window<OptionSelectDialogController>().Owner.Down<DropDownItem>()[1]);

        play.Restart();

        Assert.True(play.Game.SoundManager is { IsMusicMute: true, IsSoundMute: true });
        Assert.Equal((0.9f, 1), (play.Game.SoundManager.GetVolume(SoundManager.SoundVolumePreference), play.Game.SoundManager.GetVolume(SoundManager.MusicVolumePreference)));
        // The toggle switches between 30 and 60, and 90 minus the old target gives the other one:
        // 90 - 60 = 30, 90 - 30 = 60. That is why fps is read before the clicks.
        Assert.Equal((QualityType.Medium, 90 - fps), (play.Game.QualityManager.CurrentQualityType, play.Game.QualityManager.TargetFps));
        Assert.Equal("ru", Translator.CurrentLanguage.Code);
        Assert.False(Open(play).Find("musicToggle").Get<Toggle>()!.IsOn);
        // Relies on the settings window that the line above has opened.
        Assert.True(play.Find("quality1").Get<Toggle>()!.IsOn);
    }

    [Fact]
    public void APlayerChangesKeysAndTheGameRemembersThem()
    {
        using var play = PlaySession.AtHome();
        Change(Key.X);
        // The key window lies on top of the settings, so it takes two presses to close both before
        // the restart.
        play.Press(Key.Escape).Press(Key.Escape).Restart();
        play.Press(Key.G).Pass(0.5);
        Assert.Null(play.TopWindow);
        Assert.Equal("X", play.Game.GamepadManager.Keys.LabelOf(ButtonName.Down, GamepadType.Keyboard));
        Assert.IsType<CraftDialog>(play.Press(Key.X).Pass(0.5).TopWindow);
        play.Press(Key.Escape);

        // A key that means something already is exchanged, and those that work the windows stay.
        Change(Key.M);
        // Down had X and asked for M, so Map, which had M, gets X in return.
        Assert.Equal("X", play.Game.GamepadManager.Keys.LabelOf(ButtonName.Map, GamepadType.Keyboard));
        Change(Key.Enter);
        // Enter is refused, so Down still has the M from the step before.
        Assert.Equal("M", play.Game.GamepadManager.Keys.LabelOf(ButtonName.Down, GamepadType.Keyboard));
        play.Press(Key.Escape).Click("resetButton");
        Assert.False(play.Game.GamepadManager.Keys.IsChanged);

        // H has a second meaning in windows, which must not keep the fourth murvel from getting its key back.
        play.Game.GamepadManager.AssignKey(ButtonName.Emotions, Key.Digit4);
        // Giving Digit4 to Emotions has moved H to Slot4. Taking H back must exchange the two once
        // more, or Slot4 would be left without its 4.
        play.Game.GamepadManager.AssignKey(ButtonName.Emotions, Key.H);
        Assert.Equal("4", play.Game.GamepadManager.Keys.LabelOf(ButtonName.Slot4, GamepadType.Keyboard));

        // Gives the Down button a new key through the windows, opening them only if the key window
        // isn't already on top. The frames around the key press let the row begin to wait for a
        // key and then take it.
        void Change(Key key)
        {
            if (play.TopWindow is not KeysDialog)
                Open(play).Click("keysButton").Pass(0.4);
            var rows = play.Window<KeysDialog>().Owner.Down<KeyRowController>();
            play.Click(rows.Single(static row => row.ButtonName == ButtonName.Down)).Frames(2).Press(key).Frames(2);
        }
    }

    [Fact]
    public void AButtonWhoseKeyThePlayerHasGivenToAnotherGetsAFreeOne()
    {
        var preferences = new Stage().Preferences;
        // N was exchanged for M when it still opened the shop.
        preferences.Set("key_Map", (int)Key.N);
        preferences.Set("key_Shop", (int)Key.M);
        // Must come after the preferences are set, as it is given them here and the stored keys
        // have to be there to be read.
        var keys = new KeyboardActions(preferences);
        // Map and Shop keep their stored N and M. Nothing is stored for Log, and its own key is
        // taken by another button, so it falls back to Semicolon.
        Assert.Equal(
            [Key.N, Key.Semicolon, Key.M], ((ButtonName[])[ButtonName.Map, ButtonName.Log, ButtonName.Shop]).Select(button => keys.KeysOf(button)[0]));
    }

    [Fact]
    public void TextsNameThePlayersOwnKeys()
    {
        using var play = PlaySession.AtHome();
        play.Game.GamepadManager.AssignKey(ButtonName.West, Key.X);
        // The key was changed after the game had started, so the text must take in the key when it
        // is looked up.
        Assert.EndsWith(" X", "tutorial_drag_on".ToLocalized());

        var texts = new LocalizationStringsDescription(new AuthoredContent(Content.FindFolder()!).ReadTexts());
        // A "{key" that is still there after Fill marks a placeholder it doesn't know. A term
        // without a text in some language counts as empty and passes.
        Assert.All(texts.Terms, term => Assert.All(Language.All, language => Assert.DoesNotContain("{key", KeyNames.Fill(texts.Find(term, language) ?? ""))));
    }

    [Fact]
    public void TheEleventhPressOfTheHiddenButtonOffersAReset()
    {
        using var play = PlaySession.AtHome();
        Open(play);
        for (var i = 0; i < 10; i++)
            play.Click("resetProgressButton");
        // Ten presses must change nothing that shows; only the next one brings up the message, and
        // Escape then leads back to the settings with the game still running.
        Assert.IsType<SettingsDialog>(play.TopWindow);

        play.Click("resetProgressButton").Window<ShowMessageNotifyDialog>();
        play.Press(Key.Escape);

        Assert.False(play.HasQuit);
        Assert.IsType<SettingsDialog>(play.TopWindow);
    }

    /// <summary>
    /// A null stands for a refused name: the old one stays and the window remains open. Outer
    /// blanks and angle brackets are dropped, a name of blanks alone is refused, and a dot or
    /// hyphen doesn't hide a listed word.
    /// </summary>
    [Theory]
    [InlineData("  Odo <b>", "Odo b")]
    [InlineData("   ", null)]
    [InlineData("Big B.a-stard", null)]
    public void OnlyAGoodNameIsTaken(string typed, string? taken)
    {
        using var play = PlaySession.AtHome();
        var before = play.Player.Name;
        play.Game.DialogsManager.Get<RenameDialogController>()!.Show(new PlayerRenameStrategy(play.World));

        play.Pass(0.4).Type(typed).Press(Key.Enter);

        Assert.Equal(taken ?? before, play.Player.Name);
        Assert.Equal(taken is null, play.TopWindow is RenameDialogController);
    }

    [Fact]
    public void ANameIsConfirmedByEnterAlsoAfterAClickBesideItsField()
    {
        using var play = PlaySession.AtHome();
        var window = play.Game.DialogsManager.Get<RenameDialogController>()!;
        window.Show(new PlayerRenameStrategy(play.World));

        play.Pass(0.4).Type("Odo").Click(window.Owner.Find("renameLabel")!).Pass(0.2).Picture("renamed");
        // Proves that the click on the label took the focus from the field, so the Enter that
        // follows reaches the window without it.
        Assert.Null(play.Stage.Ui.Selected);
        Assert.Equal("Odo", play.Press(Key.Enter).Player.Name);
    }

    /// <summary>
    /// Case and punctuation don't hide a word, and the signs inside it are starred too. In "abcde"
    /// the words abc and cde share the c, so all five letters go. For "xyz" the shorter xy wins
    /// over xyz and leaves the z. Quotes and commas around an entry are ignored, and the empty
    /// entry matches nothing.
    /// </summary>
    [Theory]
    [InlineData("A.b-C", "*****")]
    [InlineData("abcde", "*****")]
    [InlineData("xyz", "**z")]
    [InlineData("aqq1", "a**1")]
    [InlineData("1 2 ab", "1 2 ab")]
    public void ListedWordsAreStarredOut(string text, string shown) =>
        Assert.Equal(shown, new Censor(["abc", "\"cde\",", "xy", "xyz", "q", ""]).CensorText(text));

    private static PlaySession Open(PlaySession play)
    {
        play.Game.DialogsManager.Get<SettingsDialog>()!.Show();
        // The wait gives the window time to open before a caller clicks in it; the same session is
        // returned so that calls can be chained.
        return play.Pass(0.4);
    }
}
