/*
 * Checks the 3D previews of the pet and the character against a session in mid game with the
 * backpack open. One test drives a preview controller directly and compares the container it built
 * before and after a new setup. The other puts an item into the satellite cell and looks for what
 * then appears on the preview stage.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Tests.Interface;

public sealed class PreviewTests
{
    [Fact]
    public void APetIsRebuiltOnlyForAnotherSkinOrShine()
    {
        using var play = PlaySession.InMidGame();
        var holder = play.OpenBackpack().Find("character");
        var preview = play.Stage.Assets.Load<Pet3dController>("kit/PetPreview")!.Copy(holder);
        var skin = play.Player.Pets.Pets.CurrentPet!.SkinDescription;
        preview.Init(play.Game);

        preview.Setup(skin, isShiny: false);
        var plain = preview.PetCharacterContainer;
        preview.Setup(skin, isShiny: false);
        // The same skin and shine must keep the very same container, not an equal one; only the
        // shiny setup after it replaces the container and destroys the old one.
        Assert.Same(plain, preview.PetCharacterContainer);
        preview.Setup(skin, isShiny: true);
        // A name that no animation has must pass without an exception and leave the new container
        // alive.
        preview.Animate("no_such_animation");
        Assert.False(plain.Alive());
        Assert.True(preview.PetCharacterContainer.Alive());

        preview.Setup(null);
        Assert.False(preview.UI3DSceneController.Owner.ActiveSelf);
    }

    [Fact]
    public void GearThatShieldsThePetShowsOnItsPreview()
    {
        using var play = PlaySession.InMidGame();
        var cell = play.OpenBackpack().Character.EquipCells.SatelliteCell!;
        var stage = play.All<UI3DSceneController>().Single();

        // The list pattern takes the first item whose prefab path is neither null nor empty.
        cell.Add(play.NewStack(play.References.InventoryStacks.Values.First(static item => item.SatellitePrefabPath is [_, ..]).Id));
        play.Pass(0.4).Picture("stats_satellite");

        var satellite = Assert.Single(stage.Owner.Down<SatelliteController>());
        // The parts must lie on the layer of the preview stage, which is set by the stage and not
        // by the satellite.
        Assert.All(satellite.Owner.Down<Renderer>(), part => Assert.Equal(stage.Ui3dLayerIndex, part.Owner.Layer));
        Assert.Single(stage.Owner.Down<FxObject>());
        // The effect that comes with the satellite is there after 0.4 s and must have gone 2.5 s
        // later, while the satellite itself isn't removed.
        play.Pass(2.5);
        Assert.Empty(stage.Owner.Down<FxObject>());
    }
}
