namespace Murvel.Client.Ui.Tooltips.Views;

/// <summary>A pet's details as a tooltip. It is tall, so it hangs from the top of the screen, beside what it is about.</summary>
public sealed class PetDetailsTooltipController : AbstractTooltipController
{
    /// <summary>Canvas units below the top of the screen.</summary>
    [Authored] private float _offsetY = 40;

    [Authored] private PetDetailsPanelController _panelController;

    public override bool Interactable => true;

    public override void Hide()
    {
        base.Hide();
        _panelController.Hide();
    }

    public override void Dispose()
    {
        _panelController.Dispose();
        base.Dispose();
    }

    protected override void OnInit() => _panelController.Init(Manager);

    protected override void OnBuildTooltip(ITooltipModel model, bool dontCapsHeader)
    {
        if (model is PetTooltipModel pet)
            _panelController.SetPet(pet.PetModel);
        else if (model is PetPresetTooltipModel preset)
            _panelController.SetPet(preset);
        _panelController.Show();
    }

    protected override void AdjustPosition(Vector3 position, Area targetRect, bool fixedHorizontal)
    {
        // As if its target reached to the top, where there is no room above.
        var top = Rect.ParentRect!.ToLocal(Stage.Screen.SafeArea.Max).Y;
        base.AdjustPosition(position with { Y = Stage.Screen.Size.Y }, targetRect, fixedHorizontal: false);
        Rect.LocalPosition = Rect.LocalPosition with { Y = top - _offsetY - Rect.Size.Y };
    }

    // Its details can be unfolded.
    protected override void OnLateUpdate()
    {
        if (IsShown)
            Rect.LocalPosition =
                Rect.LocalPosition with { Y = Rect.ParentRect!.ToLocal(Stage.Screen.SafeArea.Max).Y - _offsetY - Rect.Size.Y };
    }
}
