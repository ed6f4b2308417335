/*
 * Joins two sources into one Chosen event: the player's view reports the hero, and the pet widget
 * reports the character of the clicked pet. Both are set up at init and torn down on disposal. The
 * chooser neither uses the item nor closes itself; that is left to whoever listens.
 */
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Items;

/// <summary>Asks on whom an item is to be used: the player, or one of the pocket's pets.</summary>
public sealed class UseTargetChooser : HudPart
{
    [Authored] private UsePlayerItemView _usePlayerItemView;
    [Authored] private SceneObject _usePocketPetCellsRoot;
    [Authored] private UsePocketPetItemView _usePocketPetCellPref;

    private PetListWidget _usePocketPetsWidget = null!;

    public event Action<CharacterModel>? Chosen;

    protected override void OnInit()
    {
        _usePlayerItemView.Init(Manager);
        Listen(_usePlayerItemView, nameof(_usePlayerItemView.OnClick), () => Chosen?.Invoke(Hero));
        // Cells are made from the prefab under the root, and empty slots are hidden because they
        // offer nobody to choose.
        _usePocketPetsWidget = new PetListWidget().UseInstantiablePetCellsView(_usePocketPetCellPref, _usePocketPetCellsRoot)
            .UsePocketPetsModel(hideEmptySlots: true).AddClickHandler(pet => Chosen?.Invoke(pet.CharacterModel)).AddSounds().Init(Manager);
        _usePocketPetsWidget.Show();
    }

    protected override void OnDispose()
    {
        _usePocketPetsWidget.Hide();
        _usePocketPetsWidget.Dispose();
        _usePlayerItemView.Dispose();
    }
}
