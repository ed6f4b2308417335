using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>A place on the ground of the world map, with its pillar and its marker. Both can be clicked.</summary>
public sealed class GlobalMapLocationPointContainer : ControllerBase, IPreselectionInfoProvider
{
    /// <summary>What the pillar and the marker stand on. Its scale along x is the radius of the place, in metres.</summary>
    [Authored] private Transform _markerRoot;
    [Authored] private ColliderButton _colliderButton;
    [Authored] private string _pillarTemplate = "worldmap/Pillar";
    [Authored] private string _markerTemplate = "worldmap/Marker";

    /// <summary>The looks of the place's tiers.</summary>
    [Authored] private SceneObject[] _tierModels = [];

    private GlobalMapLocationPillar? _pillar;
    private int _currentTier;
    private bool _isDisabledByTutorial;
    private bool _isVisible = true;

    public event Action? OnClick;

    /// <summary>None before it is initialised.</summary>
    [NotAuthored] public GlobalMapLocationMarker? Marker { get; private set; }

    public Vector3 Center => _markerRoot.Position with { Y = Transform.Position.Y };

    public float Radius => _markerRoot.LocalScale.X;

    public void Init(GameManager manager, GlobalMapLocationDescription location, Camera targetCamera, SceneObject markersRoot)
    {
        Listen(_colliderButton, nameof(ColliderButton.OnClick), CallOnClick);
        _colliderButton.PreselectionInfoProvider = this;
        // A pooled point comes back with those of its last event.
        if (_pillar is null)
        {
            _pillar = manager.AssetManager.Instantiate<GlobalMapLocationPillar>(_pillarTemplate, Owner)!;
            _pillar.Transform.LocalPosition = _markerRoot.LocalPosition;
        }

        _pillar.Init(targetCamera);
        Marker ??= manager.AssetManager.Instantiate<GlobalMapLocationMarker>(_markerTemplate, markersRoot)!;
        Marker.Owner.SetActive(true);
        Marker.Init(manager, location, targetCamera, _markerRoot, _pillar, pillarOffset: 0);
        Listen(Marker, nameof(GlobalMapLocationMarker.OnClick), CallOnClick);
        ShowSigns(Owner.ActiveSelf);
    }

    public void Dispose()
    {
        EndListening();
        if (!Marker.Alive())
            return;
        Marker.Owner.SetActive(false);
        Marker.Dispose();
    }

    public void SetInteractible(bool interactible)
    {
        _colliderButton.Enabled = interactible && !_isDisabledByTutorial;
        Marker?.SetInteractible(interactible && !_isDisabledByTutorial);
    }

    /// <summary>A place that isn't on the map stays hidden, whatever the tutorial shows.</summary>
    public void SetTutorialMode(bool interactible, bool visible)
    {
        _isDisabledByTutorial = !interactible;
        ShowSigns(visible && _isVisible);
        SetInteractible(interactible);
    }

    public void SetVisible(bool visible)
    {
        _isVisible = visible;
        Owner.SetActive(visible);
        ShowSigns(visible);
    }

    public void SetMarkerVisible(bool visible)
    {
        if (visible)
            Marker?.Show();
        else
            Marker?.Hide();
    }

    /// <param name="targetTs">By the server's clock.</param>
    /// <param name="format">The term around the time; empty for the time alone.</param>
    public void SetTimer(double targetTs, string format) => Marker?.SetTimer(targetTs, format);

    public void SetTimerActive(bool value) => Marker?.SetTimerActive(value);

    public void SetTimerStr(string text) => Marker?.SetTimerText(text);

    public void SetInvasionIconActive(bool isActive) => Marker?.SetInvasionIconActive(isActive);

    /// <param name="tier">From 1; above the last look it stays at that.</param>
    public void SetTier(int tier)
    {
        if (_tierModels.Length == 0)
            return;
        _tierModels[_currentTier].SetActive(false);
        _currentTier = Math.Clamp(tier - 1, 0, _tierModels.Length - 1);
        _tierModels[_currentTier].SetActive(true);
    }

    protected override void OnDestroy()
    {
        if (Marker.Alive())
            Marker.Owner.Destroy();
    }

    private void CallOnClick() => OnClick?.Invoke();

    private void ShowSigns(bool visible)
    {
        SetMarkerVisible(visible);
        _pillar?.Owner.SetActive(visible);
    }
}
