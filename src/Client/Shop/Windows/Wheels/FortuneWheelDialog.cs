/*
 * Shows a wheel, starts its spins and plays them out. OnShow fills one item per entry of
 * Model.Items, and a click on the spin button leads either through Pay or, once tokens have been
 * consumed, straight to Spin. Spin turns the drawn prizes into sector indices and runs Animate,
 * which calls TurnTo for one sector after another, while ChooseStop picks how far off the middle
 * each stop lies. The routine, the skip flag and the angle are shared state, so a turn starts from
 * where the last one left the wheel. A subclass can add buttons by overriding ShowButtons.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Shop;

/// <summary>
/// A wheel of fortune. Its model has drawn and granted the prizes before the wheel begins to turn, so closing loses nothing.
/// </summary>
public abstract class FortuneWheelDialog : DialogPanelController
{
    /// <summary>
    /// TurnTo aims two turns further than this, because the start angle can use up almost one turn
    /// and the place of the sector almost another.
    /// </summary>
    private const int MinRotationCount = 2;
    /// <summary>
    /// Limits the ticks of one frame; a fast wheel can pass more sector borders than that between
    /// two frames.
    /// </summary>
    private const int MaxSoundCountInLoop = 2;
    private const float RestTime = 0.5f;

    /// <summary>Of the button while the player carries too little for a turn.</summary>
    private const float UnpaidAlpha = 0.55f;

    /// <summary>Nothing behind the wheel draws the eye away from it.</summary>
    private const string PlainBackground = "ui/panel(radius=0)";

    [Authored] protected Button _spinButton;
    [Authored] protected Text _counterLabel;

    [Authored] private Transform _wheel;
    [Authored] private FortuneWheelItem _itemTemplate;
    [Authored] private Text _speechBubbleLabel;
    [Authored] private Text _spinCostLabel;
    [Authored] private Image _spinCostIcon;
    [Authored] private Button? _skipButton;
    [Authored] private Button _closeButton;
    [Authored] private Curve _motionCurve = Curve.Smooth();

    /// <summary>For a stop just inside a rare sector: the wheel creeps over the line.</summary>
    [Authored] private Curve _leftSpecialMotionCurve = Curve.Smooth();

    /// <summary>For a stop at the far end of a rare sector: the wheel goes too far, and rocks back.</summary>
    [Authored] private Curve _rightSpecialMotionCurve = Curve.Smooth();
    [Authored] private float _totalLengthInSec = 9;
    [Authored] private float _multiTotalLengthInSec = 2.5f;

    // How far from the middle of its sector the wheel stops, in degrees. A rare prize is often won by a whisker.
    [Authored] private float _minRotationOffset = 10;
    /// <summary>
    /// The upper limit for a sector that is rarer than its neighbour; otherwise _worstItemMaxOffset
    /// takes its place.
    /// </summary>
    [Authored] private float _maxRotationOffset;
    [Authored] private float _worstItemMaxOffset;
    [Authored] private float _specialAnimationOffset = 13;

    private InstantiableUiList<FortuneWheelItem> _items = null!;
    private Routine? _spin;
    /// <summary>
    /// Set by the skip button and cleared when Animate starts. TurnTo reads it to jump to its end,
    /// and Animate to leave out the remaining sectors.
    /// </summary>
    private bool _isInterrupted;

    /// <summary>Degrees that the wheel has turned clockwise.</summary>
    private float _angle;

    public override bool ShowRightPanel => false;

    protected FortuneWheelModel? Model { get; private set; }

    /// <summary>
    /// The click handlers check this, so a second click can't pay for another spin while the wheel
    /// turns.
    /// </summary>
    protected bool IsIdle => Model is not null && _spin is null or { IsDone: true };

    private float SectorAngle => 360f / Model!.Items.Count;

    public override void SelectDefaultControl() =>
        Stage.Ui.SelectFirst(Owner, static control => control.Owner.Up<FortuneWheelItem>() is not null);

    protected override bool TrySetContext(DialogContext context)
    {
        // Assigned before the result is known, so a context of another type is refused and also
        // clears the model. A wheel context without a model is accepted, and OnShow then leaves
        // the window unfilled.
        Model = (context as FortuneWheelDialogContext)?.Model;
        return context is FortuneWheelDialogContext;
    }

    protected override DialogContext MakeDefaultContext() => new FortuneWheelDialogContext(null);

    protected override void OnInit()
    {
        _items = new(_itemTemplate, _wheel.Owner, _manager);
        Listen(_spinButton, nameof(Button.Clicked), OnSpinButtonClicked);
        Listen(_closeButton, nameof(Button.Clicked), _manager.DialogsManager.CloseAllDialogs);
        Listen(_skipButton, nameof(Button.Clicked), () => { _isInterrupted = true; });
    }

    protected override void OnShow()
    {
        if (Model is not { Items: var fields } model)
            return;
        Background.SetImage(PlainBackground);
        var world = _manager.RunningWorld;
        var total = fields.Sum(static field => field.Weight);
        // Items are filled in the order of Model.Items, so an index into that list is also an
        // index into _items. Animate and ChooseStop rely on this.
        _items.Fill(fields.Index(), (sector, field) =>
            sector.Setup(field.Index, fields.Count, field.Item.Reward?.Preview(world).FirstOrDefault(), 100 * field.Item.Weight / total));
        _spinCostLabel.SetNumber(model.SpinCost);
        _spinCostIcon.SetSprite(world.References.InventoryStacks.GetValueOrDefault(model.Description.SpinStackItemId)?.Sprite
            ?? world.References.ResourceViewDescriptions[Player.DonutResourceId].IconSmall);
        // It can be pressed all the same, and says why.
        _spinButton.Get<CanvasGroup>()!.Alpha = model.Mode == FortuneWheelMode.Donut || model.CanSpinForTokens() ? 1 : UnpaidAlpha;
        _speechBubbleLabel.SetTerm(model.GetIdleTip());
        // Stays below the check for a model, since an override of ShowButtons may read the model.
        ShowButtons(isIdle: true);
    }

    protected override void OnHide() => StopAll();

    protected virtual void ShowButtons(bool isIdle)
    {
        _spinButton.Owner.SetActive(isIdle);
        _skipButton?.Owner.SetActive(!isIdle);
        _counterLabel.Value = "";
    }

    /// <summary>
    /// The roll is passed as a function and runs only inside the dealer's callback, so nothing is
    /// drawn unless that callback comes. The round for analytics is worked out before the roll: 4
    /// earlier spins and a purchase of 10 give 14.
    /// </summary>
    protected void Pay(CoinDefinitionDescription? price, int spins, Func<List<FortuneWheelItemDescription>> roll) =>
        _manager.DialogsManager.DonutDealer.Handle("fortune_wheel", price, () => Spin(roll()), new()
        {
            AnalyticsSubVia = Model!.Id,
            AnalyticsSubItem = spins == 1 ? Model.Id : null,
            AnalyticsAdditionalParams = new() { ["round"] = (Model.CurrentSpinsCount + spins).ToStringLookup() },
        });

    protected void Spin(List<FortuneWheelItemDescription> rolled)
    {
        // A callback may arrive while an earlier animation still runs. Two routines would both
        // write _angle and the wheel's rotation.
        _spin?.Stop();
        // The rolled entries must come from Model.Items, since IndexOf gives -1 for others and
        // that is no index into _items.
        _spin = Run(Animate(rolled.ConvertAll(field => Model!.Items.ToList().IndexOf(field))));
    }

    protected void RefuseTokens() => _manager.ShowBadAt("ui_fortune_wheel_not_enough_currency", _spinButton);

    private void OnSpinButtonClicked()
    {
        if (!IsIdle || Model is not { } model)
            return;
        if (model.Mode == FortuneWheelMode.Donut)
        {
            Pay(model.Description.SpinPrice, 1, () => [model.RollReward()]);
        }
        else if (model.CanSpinForTokens())
        {
            model.ConsumeSpinCurrencyTokens();
            Spin([model.RollReward()]);
        }
        else
        {
            RefuseTokens();
        }
    }

    private IEnumerator Animate(List<int> sectors)
    {
        _isInterrupted = false;
        ShowButtons(isIdle: false);

        // The frame of the keys would look as if it marked the prize.
        Stage.Ui.Select(null);
        foreach (var (index, sector) in sectors.Index())
        {
            if (sectors.Count > 1)
                _counterLabel.SetLocalizedText("ui_slash_counter".ToLocalized(index + 1, sectors.Count));
            // Several prizes use the shorter time for each turn; a single one gets the full
            // length.
            yield return TurnTo(sector, sectors.Count > 1 ? _multiTotalLengthInSec : _totalLengthInSec);
            _items[sector].AnimateAppear();
            // A skip ends the whole series: the wheel rests on the current sector, the later ones
            // aren't shown, and the counter jumps to its end, such as from 3 of 10 to 10 of 10. A
            // skip during the rest below takes effect in the next turn, which then lands at once.
            if (_isInterrupted)
            {
                _counterLabel.SetLocalizedText(sectors.Count > 1 ? "ui_slash_counter".ToLocalized(sectors.Count, sectors.Count) : "");
                break;
            }

            yield return Wait.Seconds(RestTime);
        }

        // The buttons stay away until the window is opened again.
        _skipButton?.Owner.SetActive(false);
        _speechBubbleLabel.SetTerm(Model!.GetWinTip());
        _manager.SoundManager.PlaySound(UiSounds.RouletteWon);
    }

    private (float Offset, Curve Curve) ChooseStop(int sector)
    {
        var randoms = _manager.RunningWorld.Randoms;
        var isRight = randoms.EngineValue() < 0.5f;
        // The clamp keeps the index in range. At either end of the list a sector can be compared
        // with itself, and then it doesn't count as rarer.
        var neighbour = Math.Clamp(isRight ? sector - 1 : sector + 1, 0, Model!.Items.Count - 1);
        var isRarer = _items[sector].Weight < _items[neighbour].Weight;
        var offset = randoms.EngineRange(_minRotationOffset, isRarer ? _maxRotationOffset : _worstItemMaxOffset);
        var curve = _motionCurve;
        // Only a stop far from the middle of a rarer sector gets a special curve. With the
        // threshold at 13, an offset of 15 does and one of 11 keeps the normal motion.
        if (isRarer && offset >= _specialAnimationOffset)
        {
            GameLog.Info($"[Fortune wheel] special motion will play. left:{!isRight}, right:{isRight}");
            curve = isRight ? _rightSpecialMotionCurve : _leftSpecialMotionCurve;
        }

        return (isRight ? offset : -offset, curve);
    }

    private IEnumerator TurnTo(int sector, float seconds)
    {
        var (offset, curve) = ChooseStop(sector);
        // Sector i stands i * SectorAngle clockwise from the zero position, so turning by the rest
        // of a full circle brings it there. With 8 sectors, sector 3 and an offset of 10, the
        // target is 1440 + 10 - 135 = 1315; the sector's own 135 added makes 1450, which is 10
        // degrees past zero after four turns. Reducing the start angle below 360 keeps the
        // distance from shrinking with each spin.
        var (from, to) = (_angle % 360, 360 * (MinRotationCount + 2) + offset - sector * SectorAngle);
        _angle = from;
        for (var time = 0f; time < seconds && !_isInterrupted; time += Stage.Time.Delta)
        {
            var next = float.Lerp(from, to, curve.At(time / seconds));
            // Borders lie halfway between sector middles, so the rounded quotient changes when one
            // is passed. With 45 degrees per sector, going from 20 to 70 gives 2 - 0 = 2 ticks.
            // When a curve rocks the wheel back the difference is zero or negative, and the loop
            // plays nothing.
            var ticks = MathF.Round(next / SectorAngle) - MathF.Round(_angle / SectorAngle);
            for (var tick = 0; tick < Math.Min(ticks, MaxSoundCountInLoop); tick++)
                _manager.SoundManager.PlaySound(UiSounds.RouletteSpin, immediate: true);
            _wheel.LocalRotation = FortuneWheelItem.Clockwise(_angle = next);
            yield return null;
        }

        // The loop ends before the curve reaches its last point, or early on a skip, so the exact
        // target is set here in both cases.
        _wheel.LocalRotation = FortuneWheelItem.Clockwise(_angle = to);
    }
}
