namespace Murvel.Client.Ui.Vault;

/// <summary>A pet alive on a stage in the light of its element, beside its card.</summary>
public sealed class PetShowcase : HudPart
{
    [Authored] private Pet3dController _pet3dController;
    [Authored] private Image _halo;
    [Authored] private UiAnimator _burst;
    [Authored] private PetDetailsPanelController? _card;

    public PetDetailsPanelController? Card => _card;

    /// <summary>Null hides it.</summary>
    public void Show(PetModel? pet)
    {
        Owner.SetActive(pet is not null);
        _card?.SetPet(pet);
        if (pet is null)
            _card?.Hide();
        else
            _card?.Show();
        ShowModel(pet?.SkinDescription, pet is { CharacterModel.Customization.IsShiny: true });
    }

    /// <summary>Only the stage; null empties it.</summary>
    public void ShowModel(PetSkinDescription? skin, bool isShiny)
    {
        _pet3dController.Setup(skin, isShiny);
        if (skin?.AvatarDescription.Element is { } element)
            _halo.SetColorWithSaveAlpha(element.Color.AsColor());
        _burst.Sample("burst", _burst.ClipLength("burst"));
    }

    /// <summary>The pet leaps in a burst of light and of its element.</summary>
    public void Celebrate()
    {
        _burst.Play("burst");
        _pet3dController.Celebrate();
    }

    protected override void OnInit()
    {
        _pet3dController.Init(Manager);
        _card?.Init(Manager);
    }

    protected override void OnDispose()
    {
        _pet3dController.Dispose();
        _card?.Dispose();
    }
}
