/*
 * Plays one scenario of gathering, fighting, changing a setting and opening the log with keyboard,
 * mouse or gamepad, to show that each can do it alone. The test speaks in terms of actions, and
 * OneDevice turns each into the input of the chosen Hands: a click on the control, a key, or a pad
 * button and stick. Its methods go through the PlaySession and so advance the game as they act. A
 * second test checks that keys held while a window opens do not stay stuck afterwards.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Client.Story;
using Murvel.Client.Tests.Characters;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Interface;

/// <summary>The same stretch of play with each way of holding the game.</summary>
public sealed class PlayByOneDeviceTests
{
    public enum Hands
    {
        Keyboard,
        MouseAndWasd,
        Gamepad,
    }

    [Theory]
    [InlineData(Hands.Keyboard)]
    [InlineData(Hands.MouseAndWasd)]
    [InlineData(Hands.Gamepad)]
    public void GatherFightChangeASettingAndOpenTheLog(Hands hands)
    {
        using var play = PlaySession.AtHome(test => test.Player.SetLevel(10));
        var player = new OneDevice(play, hands);
        // The character must outlive the fight, however long it takes with this device.
        play.Character.Immortal.SetImmortalBehavior(true);
        // Taken before gathering; the wait below ends once the wood fills one more cell than this.
        var cells = play.Character.Inventories.OccupiedCellsCount();

        var wood = play.Resource("object_primary_wood_1");
        player.WalkTo(wood.GetOrigin().Position);
        player.Use(ButtonName.West);
        play.Until(() => play.Character.Inventories.OccupiedCellsCount() > cells);

        var prey = play.Dummy(x: 1.5f).Model;
        // The limit of 80 blows at 0.3 seconds each, about 24 seconds, turns a fight that cannot
        // be won into a failed assertion instead of an endless loop.
        for (var blows = 0; blows < 80 && !prey.IsDead; blows++)
            player.Use(ButtonName.South).Pass(0.3);
        Assert.True(prey.IsDead);

        player.Use(ButtonName.Start).Pass(0.5).Window<SettingsDialog>();
        player.Choose(play.Find("musicToggle")).Picture($"settings-{hands}");
        Assert.True(play.Game.SoundManager.IsMusicMute);
        player.Close();

        player.Use(ButtonName.Up).Pass(0.5).Window<BattlepassDialog>();
        player.Close();
        var start = play.Character.Position;
        // Walking once more shows that the closed windows have given the controls back.
        player.WalkTo(start + new Vector3(3, 0, 0));
    }

    [Fact]
    public void KeysThatAreHeldWhileAWindowOpensDoNotStick()
    {
        using var play = PlaySession.AtHome();

        play.Down(Key.W).Down(Key.F).Pass(0.5).Press(Key.O).Pass(0.5).Window<SettingsDialog>();
        // Both keys are let go while the window is open. If that release were lost, the character
        // would still walk or strike after Escape.
        play.Up(Key.W).Up(Key.F).Press(Key.Escape).Pass(2);
        var place = play.Character.Position;
        play.Pass(1);

        Assert.Null(play.TopWindow);
        Assert.Equal(place, play.Character.Position);
        Assert.Equal("idle", play.Character.Actions.Peek()?.Type);
    }

    /// <summary>
    /// Carries out the player's intentions with one device only, so a step that this device cannot
    /// do fails the test.
    /// </summary>
    private sealed class OneDevice(PlaySession play, Hands hands)
    {
        public void WalkTo(Vector3 goal)
        {
            if (hands != Hands.Gamepad)
            {
                play.WalkTo(goal, within: 1.2f);
                return;
            }

            var camera = play.Battle.CameraSystemController.Transform;
            // Runs until the goal is less than 1.2 away, and aims the stick anew each time, as
            // both the character and the camera may have moved.
            play.Until(() =>
            {
                var way = (goal - play.Character.Position).xz();
                // Projects the way onto the camera's axes, as the stick is read relative to the
                // view. With 3 to the right and 4 ahead this gives (3, 4), which is fed as (0.6,
                // 0.8). Forward is normalized because a tilted camera's vector gets shorter when
                // its height is dropped.
                var onScreen = new Vector2(Vector2.Dot(way, camera.Right.xz()), Vector2.Dot(way, Vector2.Normalize(camera.Forward.xz())));
                play.Stage.Input.Feed(0, GamepadStick.Left, Vector2.Normalize(onScreen));
                return way.Length() < 1.2f;
            });
            // The stick keeps its last value until it is fed another, so without this the
            // character would walk on.
            play.Set(GamepadStick.Left, Vector2.Zero).Frames(2);
        }

        /// <summary>Presses the HUD's control that hears this button.</summary>
        public PlaySession Use(ButtonName button) => hands == Hands.MouseAndWasd
            ? play.Click(play.All<GamepadButtonHotkey>().First(hotkey => hotkey.ButtonName == button).Owner.Parent!)
            : Press(button);

        public PlaySession Choose(SceneObject control)
        {
            if (hands == Hands.MouseAndWasd)
                return play.Click(control);

            // Heads for it; where that leads in a circle, tries the other axis.
            var visits = new Dictionary<SceneObject, int>();
            // Goes on while nothing is selected, too, since the null from IsWithin is not true
            // either.
            for (var steps = 0; play.Stage.Ui.Selected is var at && at?.IsWithin(control) != true; steps++)
            {
                Assert.True(steps < 40, $"The ring stays at {at?.Path}.");
                // With nothing selected there is no place to measure from, so the first step is
                // simply down.
                var way = at is null ? -Vector2.UnitY : Middle(control) - Middle(at);
                // Counts the visits to each control from 0, so an odd turn means that the way led
                // back here.
                var turn = at is null ? 0 : visits[at] = visits.GetValueOrDefault(at, -1) + 1;
                // An even turn takes the longer axis, an odd one the shorter. With way = (50, -20)
                // the first visit steps Right and the second Down.
                Step(Math.Abs(way.X) > Math.Abs(way.Y) == (turn % 2 == 0)
                    ? way.X < 0 ? ButtonName.Left : ButtonName.Right
                    : way.Y < 0 ? ButtonName.Down : ButtonName.Up);
            }

            play.Picture($"ring-{control.Name}-{hands}");
            return Press(ButtonName.South);
        }

        public void Close()
        {
            var cross = play.TopWindow is ModalDialogController ? "close" : "closeButton";
            (hands == Hands.MouseAndWasd ? play.Click(cross) : Press(ButtonName.East)).Pass(0.5);
            Assert.Null(play.TopWindow);
        }

        private static Vector2 Middle(SceneObject thing) => ((Rect)thing.Transform).ScreenArea().Center;

        /// <summary>
        /// Takes the last key of the direction, where Press takes the first. The two frames let the
        /// selection move before Choose reads it.
        /// </summary>
        private void Step(ButtonName direction) =>
            (hands == Hands.Gamepad ? Press(direction) : play.Press(play.Game.GamepadManager.Keys.KeysOf(direction)[^1])).Frames(2);

        /// <summary>
        /// A button that has no pad button throws here when the gamepad is used.
        /// </summary>
        private PlaySession Press(ButtonName button) =>
            hands == Hands.Gamepad ? play.Press(KeyboardActions.PadButtonOf(button)!.Value) : play.Press(play.Game.GamepadManager.Keys.KeysOf(button)[0]);
    }
}
