using Murvel.Client.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Pets;

/// <summary>What a pet fights with, and what its fights have taught it so far.</summary>
public sealed class PetFightPanel : HudPart
{
    [Authored] private SceneObject _attacksRoot;
    [Authored] private PetAttackIconController _attackPrefab;
    [Authored] private PetExpPanelController _expPanel;

    private InstantiableUiList<PetAttackIconController> _attacks = null!;

    public void Show(PetModel pet)
    {
        _attacks.Fill(
            pet.AvatarDescription.ViewableAttacks, (icon, attack) => icon.Setup(attack, pet.CharacterModel, isActive: !pet.IsWounded));
        _expPanel.Show(pet);
    }

    protected override void OnInit()
    {
        _attacks = new(_attackPrefab, _attacksRoot, Manager);
        _expPanel.Init(Manager);
    }
}
