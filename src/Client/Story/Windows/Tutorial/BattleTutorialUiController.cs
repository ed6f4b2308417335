using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>The tutorial's pointers in a location: markers over things, the line on the ground, the hand that drags.</summary>
public sealed class BattleTutorialUiController : TutorialUiController
{
    /// <summary>Seconds. The first scene begins with a talk, before which it would flash up.</summary>
    private const float MoveHintDelay = 0.3f;

    private readonly List<TutorialCompasHandler> _compasHandlers = [];
    private BattleController _battle = null!;
    private TutorialFollowHighlight _followHighlight = null!;
    private TutorialFollowHighlight _builderHighlight = null!;
    private SceneObject _builderTarget = null!;
    private Rect? _moveHint;

    /// <summary>The line on the ground.</summary>
    [NotAuthored]
    public TutorialCompasController Compass { get; private set; } = null!;

    [NotAuthored]
    public TutorialDragHighlight DragHighlight { get; private set; } = null!;

    public void Init(GameManager manager, BattleController battleController, BattleUiContainer container)
    {
        Init(manager);
        _battle = battleController;
        CacheUiHighlight(container.MainCanvas.Owner);
        _followHighlight = Make<TutorialFollowHighlight>("tutorial/Marker", container.HudCanvas.Owner);
        _builderHighlight = Make<TutorialFollowHighlight>("tutorial/Marker", container.HudCanvas.Owner);
        _followHighlight.Init(manager, container.MainCamera);
        _builderHighlight.Init(manager, container.MainCamera);
        Compass = Make<TutorialCompasController>("tutorial/Compass", Owner);
        Compass.Init(manager.PathfindingManager);
        _builderTarget = Make<MeshRenderer>("tutorial/BuildTarget", Owner).Owner;
        _builderTarget.SetActive(false);
        DragHighlight = Make<TutorialDragHighlight>("tutorial/Hand", manager.UiManager.TutorialHighlightRoot);
        DragHighlight.Init(manager);
    }

    public override void Dispose()
    {
        _compasHandlers.Clear();
        Compass.Dispose();
        DragHighlight.Dispose();
        base.Dispose();
    }

    public void SetVisible(bool visible)
    {
        _followHighlight.Owner.SetActive(visible);
        Compass.Owner.SetActive(visible);
    }

    /// <summary>Shows how to equip an item with one of the ids, or with the tag.</summary>
    public void HighlightDrag(IReadOnlyList<string>? stackIds, string? includeTagId, string? excludeTagId) =>
        DragHighlight.Show(stackIds, includeTagId, excludeTagId);

    /// <returns>False, changing nothing, when there is no such item or no room for it.</returns>
    public bool HighlightDragToContainer(IReadOnlyList<string>? stackIds, string? includeTagId, string? excludeTagId)
    {
        var canShow = DragHighlight.CanShowToContainer(stackIds, includeTagId, excludeTagId);
        if (canShow)
            DragHighlight.ShowToContainer(stackIds, includeTagId, excludeTagId);
        return canShow;
    }

    /// <summary>Shows how to walk: beside the pad where there is one, else at the foot of the screen.</summary>
    public void HighlightMoveStick(bool enable, string? textId, string? alternativeLocalizationId = null, string? speakerIcon = null)
    {
        var dpad = _battle.BattleUiController.Container.DpadController;
        var (pad, hasPad) = (dpad.DpadContainer.DpadBorderTransform, dpad.DpadContainer.DpadVisual.ActiveSelf);
        dpad.SetHighlightEnabled(enable);
        GetFollowText("move_stick")?.Show(enable && hasPad, TextPosition.Right, pad, textId, speakerIcon: speakerIcon);

        _moveHint ??= Make<TutorialGamepadMoveHint>("tutorial/MoveHint", _battle.BattleUiController.MainCanvas.Owner).Root;
        _moveHint.Owner.SetActive(enable && !hasPad);
        var term = TermForDevice(textId, alternativeLocalizationId);
        GetFollowText("move_stick_gamepad")?.Show(
            enable && !hasPad, TextPosition.Bottom, _moveHint, term, MoveHintDelay, showArrow: term == textId, speakerIcon: speakerIcon);
    }

    public void HighlightBuilderRecipe(bool enable, string builderTabId, string recipeId, string? localizationId)
    {
        var card = _battle.BattleUiController.Container.BuilderUi.GetItem(builderTabId, recipeId)?.TutorialUiHighlight;
        card?.SetEnabled(enable);
        GetFollowText("builder_recipe")?.Show(enable && card is not null, TextPosition.Top, card?.Root, localizationId);
    }

    public void HighlightBuilderTab(bool enable, string builderTabId, string? localizationId) =>
        _battle.BattleUiController.Container.BuilderUi.TutorialHighlightTab(enable, builderTabId, localizationId);

    /// <param name="target">None hides the marker.</param>
    /// <param name="verticalOffset">Metres.</param>
    public void FollowHighlightObject(Transform? target, string? textId = null, float verticalOffset = 0)
    {
        if (target is null)
            _followHighlight.Hide();
        else
            _followHighlight.ShowOverVisual(target, textId, verticalOffset);
    }

    /// <summary>Marks the place where something is to be built.</summary>
    public void SetBuilderTarget(bool enable, Vector3 position, string? textId = null, float verticalOffset = 0)
    {
        _builderTarget.Transform.Position = position;
        _builderTarget.SetActive(enable);
        if (enable)
            _builderHighlight.ShowOverVisual(_builderTarget.Transform, textId, verticalOffset);
        else
            _builderHighlight.Hide();
    }

    /// <summary>The one with the highest priority gets the line; of equals the earliest.</summary>
    public void RegisterCompasHandler(TutorialCompasHandler handler)
    {
        if (!_compasHandlers.Contains(handler))
            _compasHandlers.Add(handler);
        ChooseCompasHandler();
    }

    public void UnregisterCompasHandler(TutorialCompasHandler handler)
    {
        if (_compasHandlers.Remove(handler))
            ChooseCompasHandler();
    }

    /// <summary>Leads the player to the target, or without one to the position; with neither it hides.</summary>
    public void ShowCompas(Transform? target, Vector3 targetPosition = default)
    {
        Compass.SetSrc(_battle.PlayerCharacter.Transform);
        if (target is null)
            Compass.SetDst(targetPosition);
        else
            Compass.SetDst(target);
    }

    private void ChooseCompasHandler()
    {
        var handler = _compasHandlers.MaxBy(static handler => handler.Priority);
        ShowCompas(handler?.Target, handler?.TargetPosition ?? default);
    }

    private T Make<T>(string address, SceneObject parent) where T : Component =>
        Manager.AssetManager.Instantiate<T>(address, parent) ?? throw new InvalidOperationException($"'{address}' is no {typeof(T).Name}.");
}
