/*
 * Follows a character's look from the selectors of the customization dialog to the body in the
 * location, the saved state and the wallet. Choices stay inside the dialog until they are
 * confirmed, and the number of customizations already applied decides whether confirming costs
 * gold. The tests therefore set that number and the gold first, then choose options by selector
 * name and index, confirm with a key and compare the look and the gold on the server.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Client.Shop;
using Murvel.Model.Characters;
using Murvel.Platform.Input;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Tests.Characters;

public sealed class CustomizationTests
{
    [Fact]
    public void ANewPlayerChoosesALookWhichIsSeenInTheLocationAndKept()
    {
        using var play = new PlaySession(new() { Tutorial = true, Intro = true });
        // Escape must not get the player out of this first choice: the clicks below still need the
        // window.
        play.Until(() => play.TopWindow is CustomizationDialog, seconds: 16).Press(Key.Escape);
        var bodyBefore = BodyOf(play);

        play.Click("femaleGenderToggle").Click(Option(play, "headSelector", 3)).Click(Option(play, "hairColorSelector", 6));
        play.Click("topArmorToggle").Pass(0.5).Picture("look_first");
        // Nothing chosen so far has reached the character, who stays male until the key below
        // confirms.
        Assert.Equal(Gender.Male, play.Character.Customization.Gender);
        play.Press(Key.Y).UntilPlaying().Pass(1).Picture("look_in_location");

        Assert.NotSame(bodyBefore, BodyOf(play));
        // Options count from 0 and the part names from 1, so index 3 of the head selector is
        // hair_female_4.
        Assert.Contains(play.Battle.PlayerCharacter.ModelView.Bodyparts, static part => part.Id == "hair_female_4");
        // The restart shows that the look was saved, and the missing window that the player is not
        // asked a second time.
        var look = play.Restart().Character.Customization;
        Assert.Null(play.TopWindow);
        Assert.Equal((Gender.Female, 6, "face_female_1 hair_female_4"),
            (look.Gender, look.HairColor, string.Join(' ', look.Bodyparts.Select(static part => part.Id))));
    }

    [Fact]
    public void TheBarberTakesGoldFromTheThirdTimeOnAndOnlyForAChange()
    {
        using var play = PlaySession.InMidGame();
        var price = play.References.ShopV2Common.CustomizationGoldPrice;
        // One customization counts as done before the first visit, which makes the next change the
        // second and the one after it the third.
        play.Player.SetCustomizationApplied();
        play.GiveGold(price).Travel("forest_to_lake");
        play.PutAt(new Vector3(-60, 0, 0)).Pass(1);
        var barber = play.Nearest<GameCharacterController>(static one => one.ControllerTag == "barber");
        play.StandAt(barber).Picture("barber");

        Visit().Press(Key.Y);
        // Confirming an unchanged look is not counted, so it does not use up the free change.
        Assert.Equal(1, play.Player.CustomizationsApplied);
        play.Click(Option(play, "headSelector", 2)).Press(Key.Y);
        // The second change is counted but still free: the whole price is left on the server.
        Assert.Equal((2, price), (play.Player.CustomizationsApplied, play.GoldOnServer));

        Visit().Click(Option(play, "hairColorSelector", 4)).Picture("look_paid").Press(Key.Y).Pass(0.4);
        // The third change asks before it takes gold, and until the answer the hair keeps its old
        // colour.
        Assert.Equal(0, play.Character.Customization.HairColor);
        play.Click("confirmButton").Until(() => play.TopWindow is null);
        Assert.Equal((4, 0), (play.Character.Customization.HairColor, play.GoldOnServer));

        PlaySession Visit() => play.Pass(0.3).Press(Key.E).Until(() => play.TopWindow is CustomizationDialog).Frames(2);
    }

    [Fact]
    public void AChoiceOutlastsTheShopAndALostReplyCostsNothingMore()
    {
        using var play = PlaySession.InMidGame();
        play.Player.SetCustomizationApplied();
        play.Player.SetCustomizationApplied();
        var dealer = play.Game.DialogsManager.DonutDealer;
        // Empties the wallet whatever it held, so that confirming the price leads to the shop
        // instead of a purchase.
        play.GiveGold(-play.GoldOnServer);
        Choose().Press(Key.Y).Pass(0.4).Click("confirmButton").Window<ShopV2Dialog>();

        play.GiveGold(play.References.ShopV2Common.CustomizationGoldPrice).ExpectError("The reply was lost");
        // Restoring the dealer's context brings the dialog back with the colour that was chosen
        // before the shop opened.
        dealer.TryRestoreUiState(dealer.CurrentContext);
        play.Window<CustomizationDialog>();
        Assert.Equal(4, play.All<CustomizationSelectors>().Single().Look.HairColor);

        // The request reaches the server and only its answer is dropped, so the gold is spent
        // while the client cannot know it.
        play.Network.LosesReply = static request => request.Contains("spend_money");
        play.Press(Key.Y).Until(() => play.Shows("ui_payment_unconfirmed_title".ToLocalized()), seconds: 60);
        play.Network.LosesReply = null;
        Assert.Equal(0, play.Restart().Pass(1).World.ServerWallets.GoldAmount);
        // The wallet is empty now, so this change can go through only because the earlier payment
        // is honoured.
        Choose().Press(Key.Y).Until(() => play.Character.Customization.HairColor == 4);

        PlaySession Choose() => play.Open(new CustomizationDialogContext(isBarber: true)).Click(Option(play, "hairColorSelector", 4));
    }

    [Fact]
    public void TheTentChangesTheLookAndTheCaptainHasAWord()
    {
        using var play = PlaySession.InMidGame();
        var tent = play.Provide("mur_building_personal_tent_1");
        // The list is copied because removing an object changes the collection that is being
        // walked.
        foreach (var litter in play.Place.ResourceObjects.ToList())
            play.Place.RemoveLocationObject(litter);
        play.Pass(1).StandAt(play.Builder.GetBuildingController(tent)!).Press(Key.E).Window<ShowMessageNotifyDialog>();
        // The tent speaks first; leaving its message opens the dialog.
        play.Press(Key.Escape).Window<CustomizationDialog>();

        play.Press(Key.Escape).Travel("forest_to_lake").PutAt(new Vector3(-60, 0, 0)).Pass(1);
        play.StandAt(play.Nearest<GameCharacterController>(static one => one.ControllerTag == "steamship_captain")).Press(Key.E);
        play.Window<CaptainInformerDialog>();
        Assert.Null(play.Click("confirmButton").Pass(0.4).TopWindow);
    }

    [Theory]
    [InlineData("faceSelector")]
    [InlineData("skinColorSelector")]
    [InlineData("hairColorSelector")]
    public void LeftAndRightStepASelectorThatKeysHaveEntered(string selector)
    {
        using var play = PlaySession.InMidGame();
        // Selecting the stepper gives it the focus, as moving there by keys would, so that the
        // arrows act on it.
        play.Open(new CustomizationDialogContext(isBarber: true)).Find(selector).Get<Stepper>()!.Select();
        var before = Look();

        play.Press(Key.Left).Picture($"look_{selector}");
        Assert.NotEqual(before, Look());
        play.Press(Key.Right);
        Assert.Equal(before, Look());

        (int, int, string) Look()
        {
            var look = play.All<CustomizationSelectors>().Single().Look;
            return (look.SkinColor, look.HairColor, string.Join(' ', look.Bodyparts.Select(static part => part.Id)));
        }
    }

    private static CustomizationOption Option(PlaySession play, string selector, int index) =>
        play.Find(selector).Down<CustomizationOption>()[index];

    /// <summary>
    /// Returns the mesh object itself, which lets a test tell by reference whether the body was
    /// rebuilt.
    /// </summary>
    private static Mesh? BodyOf(PlaySession play) => play.Battle.PlayerCharacter.Owner.Down<SkinnedRenderer>()[0].Mesh;
}
