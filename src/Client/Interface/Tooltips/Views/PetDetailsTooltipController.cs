using System.Collections;
using System.Numerics;
using Murvel.Model.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A pet's details as a tooltip. It is tall, so it hangs from the top of the screen, beside what it is about.</summary>
public sealed class PetDetailsTooltipController : AbstractTooltipController
{
    /// <summary>Seconds that it lingers, so that it doesn't flicker on the way from one pet to the next.</summary>
    private const float HideDelay = 0.1f;

    /// <summary>Seconds.</summary>
    private const float FadeTime = 0.15f;

    /// <summary>Canvas units.</summary>
    private const float PanelGap = 10;

    /// <summary>Canvas units below the top of the screen.</summary>
    [Authored] private float _offsetY = 40;

    [Authored] private PetDetailsPanelController _panelController;

    private Routine? _delayHideRoutine;

    public override bool Interactable => true;

    /// <summary>Only where it has a place of its own: elsewhere it would lie over the other murvels.</summary>
    public override bool SuitsRestingMouse => WindowWithPocket is not null;

    /// <summary>Also when a click keeps it open, but not below a mouse that only rests.</summary>
    public override bool TakesBackKey => base.TakesBackKey || (IsShown && _canvasGroup.Interactable);

    private DialogPanelController? WindowWithPocket =>
        Manager.DialogsManager.GetFullscreenDialog() is { RequirePetVault: true, RequirePocketPets: true } window ? window : null;

    public override void Hide()
    {
        var (wasShown, alpha) = (IsShown, _canvasGroup.Alpha);
        base.Hide();
        if (wasShown && Owner.ActiveInTree)
            _delayHideRoutine = Run(HideLater());
        else if (_delayHideRoutine is { IsDone: false })
            _canvasGroup.Alpha = alpha;
        else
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
        var lingers = _delayHideRoutine is { IsDone: false } && _canvasGroup.Alpha == 1;
        _delayHideRoutine?.Stop();
        _canvasGroup.Alpha = IsShown ? 1 : 0;
        if (model is PetTooltipModel pet)
            _panelController.SetPet(pet.PetModel);
        else if (model is PetPresetTooltipModel preset)
            _panelController.SetPet(preset);
        _panelController.Show(animated: !lingers);
    }

    protected override void AdjustPosition(Vector3 position, Area targetRect, bool fixedHorizontal)
    {
        // As if its target reached to the top, where there is no room above.
        base.AdjustPosition(position with { Y = Stage.Screen.Size.Y }, targetRect, fixedHorizontal: false);
        if (WindowWithPocket is { } window)
            StandBeside(((Rect)window.PocketPetPanelController.Transform).ScreenArea(), position.X);
        HangFromTop();
    }

    // Its details can be unfolded.
    protected override void OnLateUpdate()
    {
        if (IsShown)
            HangFromTop();
    }

    /// <summary>On the side away from its target, so that the pocket stays free for what is dragged there.</summary>
    private void StandBeside(Area pocket, float targetX)
    {
        var (root, reach) = (Rect.ParentRect!, Rect.Size.X / 2 + PanelGap);
        var x = targetX < pocket.Min.X ? root.ToLocal(pocket.Max).X + reach : root.ToLocal(pocket.Min).X - reach;
        Rect.LocalPosition = Rect.LocalPosition with { X = x };
    }

    private void HangFromTop() =>
        Rect.LocalPosition = Rect.LocalPosition with { Y = Rect.ParentRect!.ToLocal(Stage.Screen.SafeArea.Max).Y - _offsetY - Rect.Size.Y };

    private IEnumerator HideLater()
    {
        _canvasGroup.Alpha = 1;
        yield return Wait.RealSeconds(HideDelay);
        while (_canvasGroup.Alpha > 0)
        {
            _canvasGroup.Alpha = Math.Max(0, _canvasGroup.Alpha - Stage.Time.RealDelta / FadeTime);
            yield return null;
        }
        _panelController.Hide();
    }
}
