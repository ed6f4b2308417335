/*
 * Asks the catch system for a prediction and shows either a percentage or a lock with a reason.
 * Show picks the branch and toggles the icons, then ShowChance or ShowObstacle fills in the text.
 * Both remember what they last drew, to avoid building the same text again.
 */
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>How likely the ball in hand is to catch a creature, or why it can't.</summary>
public sealed class CatchChanceView : ControllerBase
{
    [Authored] private Image _catchChanceIcon;
    [Authored] private Image _catchChanceIconBg;
    [Authored] private Text _catchChanceValue;
    [Authored] private SceneObject _catchLockIcon;
    [Authored] private Text _catchNotification;

    /// <summary>From no chance to a sure catch.</summary>
    [Authored] private Color[] _catchChanceGradient;
    [Authored] private Color[] _catchChanceGradientBg;

    /// <summary>
    /// Starts outside the range of chances, so that a first chance of 0 is drawn too.
    /// </summary>
    private float _shownChance = -1;
    private int? _shownResistance;

    public void Show(CharacterModel target, Player player)
    {
        var chance = player.Pets.CatchSystem.PredictCatchChance(target, player.Character.EquipCells.CatchBallCell?.Stack);
        // Hidden both without a prediction and for a dead target.
        Owner.SetActive(chance is { Result: not CatchResult.TargetIsDead });
        if (chance is not { } known)
            return;
        // The result decides between the two looks: with an obstacle the lock and its text are on
        // and the chance is off, and the other way round without one.
        var obstacle = ObstacleTerm(known.Result);
        _catchLockIcon.SetActive(obstacle is not null);
        _catchNotification.Owner.SetActive(obstacle is not null);
        _catchChanceIcon.Owner.SetActive(obstacle is null);
        _catchChanceValue.Owner.SetActive(obstacle is null);
        if (obstacle is null)
            ShowChance(known.Chance);
        else
            ShowObstacle(obstacle, known.Result == CatchResult.FailByCatchPower ? (int)target.Stats.CatchResistance.Amount : null);
    }

    /// <summary>
    /// Null means that nothing stands in the way, and the chance is shown. A result missing from
    /// this list is treated that way too, so a new kind of failure needs its own line.
    /// </summary>
    private static string? ObstacleTerm(CatchResult result) => result switch
    {
        CatchResult.FailByLowPlayerLevel => "ui_hud_murvel_catch_status_player_level_error",
        CatchResult.FailByCatchPower => "ui_hud_murvel_catch_status_mastery_error",
        CatchResult.FailByCatchPrevented => "ui_hud_murvel_catch_status_get_evolution_error",
        CatchResult.FailByFullPetVault => "ui_hud_murvel_catch_status_vault_error",
        CatchResult.FailByNoPetSkin => "ui_hud_murvel_catch_status_no_pet_error",
        CatchResult.FailByCatchImmune => "ui_hud_murvel_catch_status_protected_error",
        _ => null,
    };

    private void ShowObstacle(string term, int? resistance)
    {
        if (resistance is null)
            _catchNotification.Term = term;
        else if (resistance != _shownResistance)
            _catchNotification.SetLocalizedText($"{term.ToLocalized()} {resistance}");
        // Also stored when null: after 120, a plain message and 120 again, the number differs from
        // the remembered null and the text is rewritten.
        _shownResistance = resistance;
    }

    private void ShowChance(float chance)
    {
        // Text and colours depend on the chance alone, so an equal one needs no work.
        if (chance == _shownChance)
            return;
        _shownChance = chance;
        _catchChanceValue.Value = CatchSystem.FormatCatchChance(chance);
        _catchChanceValue.Color = _catchChanceIcon.Color = _catchChanceGradient.At(chance);
        _catchChanceIconBg.SetColorWithSaveAlpha(_catchChanceGradientBg.At(chance));
    }
}
