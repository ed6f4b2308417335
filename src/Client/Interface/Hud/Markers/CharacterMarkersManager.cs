/*
 * Keeps a marker for each character that asks for one. Markers that are shown stand in
 * _markersInUse and get a late update each frame; idle ones wait in _markersPool.
 * SpawnMarkerController and ReleaseMarkerController move them between the two, but the player's
 * marker has its own template and skips the pool: it is copied anew and destroyed on release.
 * Visibility and the cutscene camera are remembered here, so that markers spawned later get them
 * too.
 */
using Murvel.Client.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Lends markers to the characters near the player, and keeps them over their heads.</summary>
public sealed class CharacterMarkersManager : BattleHudPart
{
    private const int PreloadedMarkers = 17;

    private readonly Stack<CharacterMarkerControllerBase> _markersPool = [];
    private readonly List<CharacterMarkerControllerBase> _markersInUse = [];

    [Authored] private CharacterMarkerController _markerTemplate;
    [Authored] private PlayerCharacterMarkerController _playerMarkerTemplate;
    [Authored] private SceneObject _markersRoot;

    private Camera? _cutsceneCamera;
    private bool _isVisible = true;
    private bool _isCutscene;

    /// <summary>
    /// The live list, not a copy: spawning or releasing a marker while going through it breaks the
    /// enumeration.
    /// </summary>
    public IReadOnlyList<CharacterMarkerControllerBase> MarkersInUse => _markersInUse;

    /// <summary>The numbers over the player have a limit of their own, so that a crowd can't take them all.</summary>
    public HpHudBudget PlayerNumbers { get; } = new("@HpHudPlayer");

    public HpHudBudget OtherNumbers { get; } = new("@HpHud");

    public CharacterMarkerControllerBase SpawnMarkerController(GameCharacterController character)
    {
        var marker = character.Model.IsPlayer ? _playerMarkerTemplate.Copy(_markersRoot)
            : _markersPool.TryPop(out var idle) ? idle : _markerTemplate.Copy(_markersRoot);
        marker.Owner.SetActive(true);
        marker.Init(character, Manager, Battle);
        // A pooled marker has missed the changes made while it was idle, so the present state is
        // applied after Init.
        marker.SetCutsceneCamera(_cutsceneCamera);
        marker.SetVisible(_isVisible, _isCutscene);
        _markersInUse.Add(marker);
        return marker;
    }

    public void ReleaseMarkerController(CharacterMarkerControllerBase marker)
    {
        // A second release of the same marker ends here. Otherwise it would be in the pool twice
        // and be lent to two characters at once.
        if (!_markersInUse.Remove(marker))
            return;
        marker.Dispose();
        marker.Owner.SetActive(false);
        if (marker is PlayerCharacterMarkerController)
            marker.Owner.Destroy();
        else
            _markersPool.Push(marker);
    }

    /// <param name="isCutscene">Speech is seen even though the rest is hidden.</param>
    public void SetVisible(bool state, bool isCutscene)
    {
        (_isVisible, _isCutscene) = (state, isCutscene);
        foreach (var marker in _markersInUse)
            marker.SetVisible(state, isCutscene);
    }

    public void SetCutsceneCamera(Camera? camera)
    {
        _cutsceneCamera = camera;
        foreach (var marker in _markersInUse)
            marker.SetCutsceneCamera(camera);
    }

    protected override void OnInit()
    {
        // Counts what the pool already holds and copies only what is missing. The copies stay
        // inactive until they are lent.
        while (_markersPool.Count < PreloadedMarkers)
        {
            _markersPool.Push(_markerTemplate.Copy(_markersRoot));
            _markersPool.Peek().Owner.SetActive(false);
        }
        PlayerNumbers.WarmUp(Manager.CacheManager, _markersRoot);
        OtherNumbers.WarmUp(Manager.CacheManager, _markersRoot);
    }

    /// <summary>
    /// Idle markers need no Dispose: they were disposed on release, or have never had an Init.
    /// </summary>
    protected override void OnDispose()
    {
        foreach (var marker in _markersInUse)
            marker.Dispose();
        _markersInUse.Clear();
        _markersPool.Clear();
        _cutsceneCamera = null;
    }

    protected override void OnLateUpdate()
    {
        foreach (var marker in _markersInUse)
            marker.LateUpdateState();
    }
}
