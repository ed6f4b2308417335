/*
 * Checks that a vault of 200 pets fills only the cells in view, and that the codex book can be
 * closed by a back button. The vault is scrolled to its end and back, with the list reversed in
 * between, so a cell whose texts lag behind its model would be caught.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Platform.Input;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Pets;

public sealed class VaultSightTests
{
    [Fact]
    public void OfTwoHundredPetsOnlyThoseInSightAreShown()
    {
        using var play = PlaySession.InMidGame();
        var (pets, presets) = (play.Player.Pets.Pets, play.References.PetsPresets.Values.ToList());
        // The growing count picks the preset, so the kinds take turns: with 30 presets, the 31st
        // pet is of the first kind again.
        while (pets.AllPets.Count < 200)
            pets.AddPetFromReward(presets[pets.AllPets.Count % presets.Count].Id, topUpOffer: false, "", "");

        play.Game.DialogsManager.ShowFullscreenDialog(new StatsDialogContext(PetConsoleDialog.Id));
        var vault = play.Frames().Window<PetConsoleDialog>().PetVaultPanelController;
        Assert.InRange(vault.PetVaultCells.Count(ShowsItsPet), 15, 50);
        Assert.True(ShowsItsPet(vault.PetVaultCells[0]));

        vault.VaultScroll.NormalizedPosition = Vector2.Zero;
        play.Frames().Picture("vault-end");
        Assert.True(ShowsItsPet(vault.PetVaultCells[199]));

        // The cells that were seen before get other pets meanwhile.
        pets.AllPetsList.Reverse();
        play.Game.DialogsManager.ShowFullscreenDialog(new StatsDialogContext(PetConsoleDialog.Id));
        vault.VaultScroll.NormalizedPosition = Vector2.UnitY;
        play.Frames();
        Assert.True(ShowsItsPet(vault.PetVaultCells[0]));
    }

    [Fact]
    public void TheBookCanHaveABackButtonInPlaceOfTheCross()
    {
        using var play = PlaySession.InMidGame();
        var book = play.Click(play.Hud.CodexHudButtonController).Window<CodexBookDialog>();
        play.Press(Key.Escape).Pass(1);
        // Set after Escape, so the choice has to hold when the book is opened the next time.
        book.UseBackButton(true);
        play.Click(play.Hud.CodexHudButtonController).Picture("codex_back").Click("backButton").Pass(1);
        Assert.False(book.IsShow);
    }

    /// <summary>
    /// A cell still without a model compares with null, so an ordinary text in it does not count as
    /// a match.
    /// </summary>
    private static bool ShowsItsPet(PetVaultCellController cell) => cell.Owner.Down<Text>().Exists(text => text.Value == cell.Model?.Name);
}
