using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;

namespace Murvel.Client.Interface;

/// <summary>One part of a marker. It serves one character after another, as its marker is lent again.</summary>
public abstract class CharacterMarkerPart : BattleHudPart
{
    protected CharacterMarkerControllerBase Marker { get; private set; } = null!;

    protected CharacterModel Model { get; private set; } = null!;

    /// <summary>The interface allows it; the marker may still be too far away.</summary>
    protected bool IsVisible { get; private set; }

    /// <summary>What another player has written shows its marks as they are.</summary>
    protected string ShownName => Model.IsNetworkCharacter ? Manager.ShowWritten(Model.LocalizedName) : Model.LocalizedName;

    /// <summary>Companions and defenders have one, and all other creatures if the design asks for it.</summary>
    protected bool HasHealthBar => !Model.IsDead && Model.AvatarView.ShowCharacterMarkerHealthBar
        && (Model.IsPet || Model.Taming.IsDefender ? !Model.TryGetPetModel(out var pet) || pet.IsSpawnedPet : References.HealthbarView.ShowOverAll);

    public void Init(CharacterMarkerControllerBase marker, GameManager manager, BattleController battle)
    {
        (Marker, Model, IsVisible) = (marker, marker.Character.Model, false);
        Init(manager, battle);
    }

    public void SetVisible(bool isVisible)
    {
        IsVisible = isVisible;
        UpdateState();
    }

    protected abstract void UpdateState();
}
