/*
 * Raises a spyglass from the quick cell and checks the view, its cost in durability, five ways to
 * lower it and the use of a worn one. All steps share one session, so each relies on what the one
 * before left behind.
 */
using System.Numerics;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Platform.Input;

namespace Murvel.Client.Tests.Places;

public sealed class SpyglassTests
{
    [Fact]
    public void TheSpyglassLooksAheadUntilThePlayerMovesIsHitOrLowersIt()
    {
        using var play = PlaySession.AtHome(world => world.SetStoryLevel(32)).InTheOpen();
        var (camera, ui) = (play.Battle.CameraSystemController, play.Battle.BattleUiController);
        play.Bag.Add(play.NewStack("mur_tools_spyglass_1", 1));
        play.OpenBackpack().UseFromBag("mur_tools_spyglass_1").Press(Key.Escape).Pass(0.5).Hold(Key.W, 0.5).Pass(0.5);
        var spyglass = Assert.IsType<DurabilityInventoryStack>(play.Character.EquipCells.QuickCell!.Stack);
        var (pitch, durability) = (camera.PitchAngle, spyglass.Durability);

        play.Press(Key.R).Pass(2).Picture("spyglass-view");
        var ahead = camera.Transform.Position - play.Character.Position;
        // The dot product keeps only the part of the offset along the player's facing, so height
        // and sideways shift don't count. It may be 10.8 to 11.2.
        Assert.Equal(11, Vector3.Dot(ahead, play.Battle.PlayerCharacter.Transform.Forward), 0.2f);
        Assert.Equal((45, durability - 1), (camera.CameraDistance, spyglass.Durability));
        Assert.True(play.Battle.PlayerCharacter.Owner.Find("Spyglass")!.ActiveInTree);

        Action[] endings =
        [
            () => play.Press(Key.R), () => play.Press(Key.Escape), () => play.Hold(Key.S, 0.3), () => play.Character.DelayAction(0.3f),
            () => play.Character.Hit(new HitParams { Damage = 1 }),
        ];
        foreach (var end in endings)
        {
            Assert.True(ui.State == BattleUiState.Binoculars, $"not raised again before ending {Array.IndexOf(endings, end)}");
            end();
            play.Pass(1.5);
            Assert.Equal((BattleUiState.Default, 25, pitch), (ui.State, camera.CameraDistance, camera.PitchAngle));
            Assert.True(camera.FollowCharacter);
            Assert.False(play.Battle.PlayerCharacter.Owner.Find("Spyglass")!.ActiveInTree);
            // Raises the view for the next ending. After the fifth it stays up.
            play.Press(Key.R).Pass(0.5);
        }

        // The argument is a change, not a new value: at 7 it is -6, which leaves 1.
        spyglass.ChangeDurability(1 - spyglass.Durability);
        // The loop left the view up, so the first press lowers it and the second raises it and
        // spends the last point.
        play.Press(Key.R).Pass(0.5).Press(Key.R).Pass(0.5);
        Assert.Equal((true, BattleUiState.Binoculars), (spyglass.IsBroken, ui.State));
    }
}
