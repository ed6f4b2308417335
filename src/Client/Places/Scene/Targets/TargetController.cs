/*
 * Marks a target through three independent means: a ring on the ground, an outline drawn by the
 * manager's OutlinePass, and a TargetHud label. Init has to come first, since all other paths rely
 * on the manager it stores. Each Show overload drops the old label, then sets up its ring or
 * outline; the overloads with text add a new label last. A followed ring is moved again in every
 * OnLateUpdate until StopFollow or Hide clears its target. Showing a ring leaves an outline in
 * place and the reverse; Hide clears everything.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Shows what is targeted: by a ring on the ground or by an outline, and if wanted by a label above it.</summary>
public sealed class TargetController : ControllerBase, IBattlePart
{
    [Authored] private MeshRenderer _renderer;
    [Authored] private Material _normalSorting;
    [Authored] private Material _drawOnTerrain;
    [Authored] private Color _outlineColor = Color.White;
    [Authored] private float _outlineThickness = 0.5f;

    private GameManager _manager = null!;
    private Transform? _targetTransform;
    private TargetHud? _targetHud;
    private SceneObject? _lastOutline;
    private bool _rotationSyncEnabled;
    /// <summary>
    /// The last value given to SetVisible, kept so that a ring shown later for a moving target
    /// stays hidden while markers are off.
    /// </summary>
    private bool _visible;

    public bool EndsBeforeCharacters => true;

    private SceneObject Decal => _renderer.Owner;

    public void Init(GameManager manager, bool rotationSyncEnabled)
    {
        (_manager, _rotationSyncEnabled) = (manager, rotationSyncEnabled);
        // Must follow the assignment above, because SetVisible reaches the OutlinePass through
        // _manager.
        SetVisible(true);
    }

    void IPart<BattleController>.Init(BattleController battle) => Init(battle.Manager, rotationSyncEnabled: false);

    public void Dispose() => Hide();

    /// <summary>Also switches all outlines.</summary>
    public void SetVisible(bool visible)
    {
        _visible = visible;
        // Without a followed target the ring is left as it is, so switching markers on can't bring
        // back a ring that Hide put away, and switching them off doesn't touch one at a fixed
        // place.
        if (_targetTransform is not null)
            Decal.SetActive(visible);
        _manager.OutlinePass.IsShown = visible;
    }

    /// <summary>A ring that follows the target.</summary>
    public void Show(Transform target, float radius, bool regularSorting)
    {
        DestroyHud();
        _renderer.Material = regularSorting ? _normalSorting : _drawOnTerrain;
        _targetTransform = target;
        Decal.Transform.LocalScale = new Vector3(radius);
        if (_visible)
            Decal.SetActive(true);
        // Places the ring at once, so that it isn't seen at its former position until the next
        // late update.
        OnLateUpdate();
    }

    public void Show(Transform target, float radius, bool regularSorting, string hudText, string hudIcon, float hudOffset)
    {
        Show(target, radius, regularSorting);
        // Comes after Show, which would otherwise destroy the new label again.
        SetupHud(hudText, hudIcon, target, hudOffset);
    }

    /// <summary>An outline.</summary>
    public void Show(SceneObject rootObject)
    {
        DestroyHud();
        RemoveOutline();
        _lastOutline = rootObject;
        _manager.OutlinePass.AddOutline(rootObject, _outlineColor, _outlineThickness);
    }

    public void Show(SceneObject rootObject, string hudText, string hudIcon, Transform hudTarget, float hudOffset)
    {
        Show(rootObject);
        SetupHud(hudText, hudIcon, hudTarget, hudOffset);
    }

    /// <summary>A ring at a fixed place, which shows even while markers are hidden.</summary>
    public void Show(Vector3 position, float? scale = null)
    {
        DestroyHud();
        // Otherwise the next late update would pull the ring back to the target it followed
        // before.
        StopFollow();
        Decal.Transform.Position = position;
        if (scale is { } radius)
            Decal.Transform.LocalScale = new Vector3(radius);
        Decal.SetActive(true);
    }

    public void SetupHud(string text, string icon, Transform target, float yOffset)
    {
        DestroyHud();
        // Labels live on the battle's HUD canvas, so without a battle the target gets its ring or
        // outline but no label.
        if (_manager.BattleController?.BattleUiController.Container is not { } ui)
            return;

        _targetHud = _manager.CacheManager.TakeByPath<TargetHud>("@TargetHud", ui.HudCanvas.Owner);
        _targetHud?.Init(_manager, ui.MainCamera);
        _targetHud?.Setup(text, icon, target, yOffset);
    }

    public void Hide()
    {
        DestroyHud();
        StopFollow();
        Decal.SetActive(false);
        RemoveOutline();
    }

    /// <summary>The ring stays where it is.</summary>
    public void StopFollow() => _targetTransform = null;

    protected override void OnLateUpdate()
    {
        // With no target, or one that has been destroyed, the ring keeps its last place.
        if (!_targetTransform.Alive())
            return;

        Decal.Transform.Position = _targetTransform.Position;
        if (_rotationSyncEnabled)
            Decal.Transform.Rotation = _targetTransform.Rotation;
    }

    private void DestroyHud()
    {
        _targetHud?.Dispose();
        _targetHud = null;
    }

    private void RemoveOutline()
    {
        // Only the latest outlined object is remembered, so its outline has to go before another
        // takes its place, or nothing here could remove it later.
        if (_lastOutline is not null)
            _manager.OutlinePass.RemoveOutline(_lastOutline);
        _lastOutline = null;
    }
}
