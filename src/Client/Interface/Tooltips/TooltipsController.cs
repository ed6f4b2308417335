using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>
/// Shows tooltips: one, and a second one that was opened from inside it. The view of a model is the template
/// <c>tooltips/TYPE</c>, created when it is first needed and then kept.
/// </summary>
public sealed class TooltipsController : ControllerBase
{
    private readonly Dictionary<string, AbstractTooltipController> _tooltipControllers = [];
    private GameManager _manager = null!;
    private AbstractTooltipController? _main;
    private AbstractTooltipController? _sub;

    /// <summary>A press beside a tooltip has closed it; tells the place in screen pixels.</summary>
    public event Action<Vector2>? TouchedOutside;

    /// <summary>A game has begun for this player, so tooltips can tell of them.</summary>
    public event Action<Player>? OnPlayerCreated;

    /// <summary>The tooltip that can be seen, not counting one above it.</summary>
    public AbstractTooltipController? Shown => _main is { IsShown: true } ? _main : null;

    /// <summary>The item of the last tooltip that was opened, for developers who want one.</summary>
    [NotAuthored] public InventoryStackDescription? LastItem { get; private set; }

    public void Init(GameManager manager) => _manager = manager;

    public void NotifyPlayerCreated(Player player) => OnPlayerCreated?.Invoke(player);

    /// <param name="position">Of the control that it is about.</param>
    /// <param name="targetRect">That control's area around its position.</param>
    /// <param name="model">What to show.</param>
    /// <param name="dontCapsHeader">Leaves the caption as it is written.</param>
    /// <param name="delay">Seconds until it appears.</param>
    /// <param name="fixedHorizontal">It stays centred over the control.</param>
    /// <param name="subTooltip">It opens above the tooltip that is shown.</param>
    public void Show(
        Vector3 position, Area targetRect, ITooltipModel model, bool dontCapsHeader = true, float delay = 0, bool fixedHorizontal = false,
        bool subTooltip = false)
    {
        Hide(subTooltip);
        LastItem = ((model as TooltipRepairOfferModel)?.CommonTooltipModel ?? model as TooltipModel)?.StackDescription ?? LastItem;
        var view = GetView(model.Type);
        (subTooltip ? ref _sub : ref _main) = view;
        if (view is null)
            return;

        view.Owner.Index = Owner.Children.Count - 1;
        view.Show(position, targetRect, model, dontCapsHeader, delay, fixedHorizontal);
    }

    public bool SuitsRestingMouse(ITooltipModel model) => GetView(model.Type) is { SuitsRestingMouse: true };

    /// <summary>Until it is hidden: the mouse may want what is below it.</summary>
    public void LetClicksThrough(bool subTooltip) => (subTooltip ? _sub : _main)?.LetClicksThrough();

    public void Hide(bool subTooltip) => (subTooltip ? _sub : _main)?.Hide();

    public void Hide()
    {
        Hide(subTooltip: false);
        Hide(subTooltip: true);
    }

    /// <summary>Lets go of the views when memory is short.</summary>
    public void ClearTooltips()
    {
        if (_manager.QualityManager.LowMemoryDetected)
            Dispose();
    }

    /// <summary>Lets go of the views, and so of the world that they showed.</summary>
    public void Dispose()
    {
        Hide();
        foreach (var view in _tooltipControllers.Values)
        {
            view.Dispose();
            view.Owner.Destroy();
        }

        _tooltipControllers.Clear();
        (_main, _sub) = (null, null);
    }

    protected override void OnUpdate()
    {
        var touches = Stage.Input.Touches;
        for (var i = 0; i < touches.Count; i++)
        {
            if (touches[i].Phase != TouchPhase.Began)
                continue;
            CloseIfOutside(_main, touches[i].Position);
            CloseIfOutside(_sub, touches[i].Position);
        }
    }

    private void CloseIfOutside(AbstractTooltipController? view, Vector2 point)
    {
        // The press that opens a tooltip doesn't close it.
        if (view is not { IsShown: true } || view.ShownAtFrame == Stage.Time.FrameCount || view.RectangleContainsScreenPoint(point))
            return;
        view.Hide();
        TouchedOutside?.Invoke(point);
    }

    private AbstractTooltipController? GetView(string type)
    {
        if (_tooltipControllers.TryGetValue(type, out var known))
            return known;
        if (Stage.Assets.Load<AbstractTooltipController>($"tooltips/{type}") is not { } template)
        {
            Stage.Log.Error($"Tooltip data with type = {type} is missing", this);
            return null;
        }

        var view = template.Owner.Copy(Owner).Get<AbstractTooltipController>()!;
        _tooltipControllers.Add(type, view);
        view.Init(_manager);
        return view;
    }
}
