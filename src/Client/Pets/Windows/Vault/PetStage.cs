using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>A pet alive in the land and the light of its element.</summary>
public sealed class PetStage : HudPart
{
    private const string Burst = "burst";

    [Authored] private Pet3dController _pet3dController;
    [Authored] private Image _scenery;
    [Authored] private Image _halo;
    [Authored] private UiAnimator _animator;

    private ElementDescription? _element;

    /// <summary>Null empties it.</summary>
    public void Show(PetModel? pet) => Show(pet?.SkinDescription, pet is { CharacterModel.Customization.IsShiny: true });

    public void Show(PetSkinDescription? skin, bool isShiny)
    {
        _pet3dController.Setup(skin, isShiny);
        _element = skin?.AvatarDescription.Element;
        _scenery.ShowSprite(_element?.Scenery);
        _halo.SetColorWithSaveAlpha(_element?.Color.AsColor() ?? Color.White);
        if (!_animator.IsIn(Burst) || skin is null)
            _animator.Sample(Burst, _animator.ClipLength(Burst));
    }

    /// <summary>The pet rejoices in a burst of light and of its element.</summary>
    /// <param name="welcomeFx">An effect for one that is new; none for an old friend.</param>
    public void Celebrate(string? welcomeFx = null)
    {
        _animator.Play(Burst);
        _pet3dController.Animate("ascend");
        if (_pet3dController.PetCharacterContainer is not { } model)
            return;

        if (welcomeFx is not null)
            _pet3dController.UI3DSceneController.PlayEffect(welcomeFx, model.Transform);
        if (_element?.SpawnFx is { } effect)
            _pet3dController.UI3DSceneController.PlayEffect(effect.Id, model.Transform);
    }

    protected override void OnInit() => _pet3dController.Init(Manager);

    protected override void OnDispose() => _pet3dController.Dispose();
}
