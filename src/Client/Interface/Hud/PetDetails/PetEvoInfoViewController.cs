using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>One form in the codex's line of a species, as far as the player knows it.</summary>
public sealed class PetEvoInfoViewController : HudPart, IInstantiableUiElement
{
    [Authored] private Image _icon;
    [Authored] private Text _nameLabel;

    /// <summary>The form's number, in place of its picture.</summary>
    [Authored] private Text _indexLabel;
    [Authored] private SceneObject _acquiredState;

    /// <summary>Makes a silhouette of a form that was met but not explored.</summary>
    [Authored] private Color _incognitoColor;

    public void Setup(PetCodexRecordDescription codexPet)
    {
        var record = Player.Codex.Pets.GetPetModel(codexPet);
        var isExplored = record?.CheckExplored() == true;
        var isCaught = record is not null && Player.Pets.Pets.CheckCaught(codexPet.PetSkin);
        var isKnown = isExplored || isCaught || record is { Defeated: true } or { Discovered: true };
        _icon.ShowSprite(isKnown ? codexPet.PetSkin.GetIcon(isCaught && record is { ShinySelected: true }) : null);
        _icon.Color = isExplored ? Color.White : _incognitoColor;
        _nameLabel.SetLocalizedText(isKnown ? codexPet.PetSkin.SkinName.ToLocalized() : "???");
        _nameLabel.SetAlpha(isExplored ? 1 : 0.7f);
        _indexLabel.Owner.SetActive(!isKnown);
        _indexLabel.ShowNumber(References.CodexBook.SortedRecords.IndexOf(codexPet) + 1);
        _acquiredState.SetActive(isExplored);
    }
}
