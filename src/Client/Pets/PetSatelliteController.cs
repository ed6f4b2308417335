/*
 * Keeps one satellite view in line with the equipped item's address and durability. Cell events,
 * hits and a new placer lead to UpdateSatellite, which compares a fresh state with the stored one
 * and touches the view only on a difference. The view, its address and the state belong together
 * and are reset together by RemoveSatelliteView. Nothing is shown until SetSatellitePlacer gives
 * an anchor.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Pets;

/// <summary>Shows the satellite that the player has equipped, in a location or in a preview, and lets it react to hits.</summary>
public sealed class PetSatelliteController
{
    private readonly Subscriptions _subscriptions = new();
    private readonly GameManager _manager;
    private readonly bool _previewUi3d;
    private readonly IInventoryCell? _cell;
    private SatelliteController? _satelliteView;
    private Transform? _satellitePlacer;
    private string? _address;
    private SatelliteState _satelliteState;

    public PetSatelliteController(GameManager manager, bool previewUi3d)
    {
        (_manager, _previewUi3d) = (manager, previewUi3d);
        var player = manager.Player ?? throw new InvalidOperationException("There is no player.");
        var (character, pets) = (player.Character, player.Pets.Pets);
        _cell = character.EquipCells.SatelliteCell;
        _subscriptions.Add(_cell, nameof(_cell.StackAdded), HandleStackChanged);
        _subscriptions.Add(_cell, nameof(_cell.StackRemoved), HandleStackChanged);
        _subscriptions.Add(_cell, nameof(_cell.Changed), HandleCellChanged);
        _subscriptions.Add(character, nameof(character.OnHit), ProcessHit);
        _subscriptions.Add(pets, nameof(pets.SpawnedPetHit), HandleSpawnedPetHit);
    }

    private enum SatelliteState
    {
        /// <summary>
        /// GetState doesn't return this, so after a reset the next update with an anchor sees a
        /// change.
        /// </summary>
        None,
        NoSatelliteItem,
        SatelliteItemBroken,
        Available,
    }

    /// <summary>What it flies around; null removes it.</summary>
    public void SetSatellitePlacer(Transform? placer)
    {
        // Removing the view resets the state to None, without which the update below could find
        // nothing changed and leave the new anchor empty.
        RemoveSatelliteView();
        _satellitePlacer = placer;
        UpdateSatellite();
    }

    public void Dispose()
    {
        // Events stop first, so that none can reach the view while it is taken down.
        _subscriptions.End();
        SetSatellitePlacer(null);
    }

    private SatelliteState GetState(out string? address)
    {
        var stack = _cell?.Stack as DurabilityInventoryStack;
        address = stack?.GetDescription().SatellitePrefabPath;
        // Durability is tested before the address, so a worn-out item counts as broken even
        // without a prefab path. An empty cell has no stack, hence no address, and gives
        // NoSatelliteItem.
        return stack is { NormalizedDurability: <= 0 } ? SatelliteState.SatelliteItemBroken
            : string.IsNullOrEmpty(address) ? SatelliteState.NoSatelliteItem
            : SatelliteState.Available;
    }

    private void UpdateSatellite()
    {
        var state = GetState(out var address);
        // The address outlives a broken or hidden view. An item that breaks and is repaired
        // therefore shows the same view again, while one with another address loads a new one.
        var isAnother = state == SatelliteState.Available && address != _address;
        if (_satellitePlacer is not { } anchor || (state == _satelliteState && !isAnother))
            return;

        if (isAnother && address is not null)
            CreateSatelliteView(address);
        _satelliteState = state;
        if (state == SatelliteState.Available)
            _satelliteView?.Show(anchor, anchor.Position, Euler.ToAngles(anchor.Rotation));
        else if (state == SatelliteState.SatelliteItemBroken)
            _satelliteView?.MakeDestroyed();
        else
            _satelliteView?.Hide();
    }

    private void CreateSatelliteView(string address)
    {
        // This also clears _address, so it has to come before the new address is stored.
        RemoveSatelliteView();
        _address = address;
        // Only a preview copies the view under the placer's owner.
        _satelliteView = _manager.AssetManager.Load<SatelliteController>(address)?.Copy(_previewUi3d ? _satellitePlacer?.Owner : null);
        if (_previewUi3d && _satellitePlacer is not null)
        {
            // Inactive renderers are included, so that parts switched on later are on the
            // preview's layer too.
            foreach (var part in _satelliteView?.Owner.Down<Renderer>(inactive: true) ?? [])
                part.Owner.Layer = _satellitePlacer.Owner.Layer;
        }

        _satelliteView?.Init(_previewUi3d);
    }

    private void RemoveSatelliteView()
    {
        if (_satelliteView.Alive())
        {
            _satelliteView.Dispose();
            _satelliteView.Owner.Destroy();
        }

        (_satelliteView, _address, _satelliteState) = (null, null, SatelliteState.None);
    }

    private void HandleStackChanged(IInventoryCell cell, IInventoryStack stack) => UpdateSatellite();

    private void HandleCellChanged(IInventoryCell cell) => UpdateSatellite();

    private void HandleSpawnedPetHit(PetModel pet, HitParams hit) => ProcessHit(hit);

    private void ProcessHit(HitParams hit)
    {
        // Hits that resisted less than 1 cause no reaction.
        if (hit.ResistedAmount < 1)
            return;
        // The state is refreshed before the reaction, so an item that is now broken shows as
        // destroyed instead of taking damage.
        UpdateSatellite();
        if (_satelliteState == SatelliteState.Available)
            _satelliteView?.TakeDamage();
    }
}
