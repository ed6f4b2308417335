/*
 * Shows one satellite view for one owner. ApplyId remembers the last id and turns a new one into a
 * prefab address, and ShowView uses the loaded copy again while that address stays the same.
 * Hiding keeps the copy; another address or Dispose destroys it.
 */
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Objects;

namespace Murvel.Client.Company;

/// <summary>Shows the satellite that another player wears.</summary>
public sealed class NetworkSatelliteBehaviour(BattleController battle, CharacterModel owner)
{
    private SatelliteController? _view;
    private string? _satelliteId;

    /// <param name="satelliteId">An item; none hides it.</param>
    public void ApplyId(string? satelliteId)
    {
        // Equip comes for any change of skin, so the same id often arrives again and must not
        // restart the view.
        if (satelliteId == _satelliteId)
            return;

        _satelliteId = satelliteId;
        if (satelliteId is { Length: > 0 } && battle.World.References.InventoryStacks.TryGetValue(satelliteId, out var item)
            && item.SatellitePrefabPath is { Length: > 0 } address)
            ShowView(address);
        else
            _view?.Hide();
    }

    public void Dispose() => DestroyView();

    private void ShowView(string address)
    {
        // Without a view the left side is null and differs too; DestroyView then has nothing to
        // destroy.
        if (_view?.PrefabAddress != address)
            DestroyView();
        if (!battle.TryGetCharacterController(owner, out var controller))
            return;

        if (_view is null)
        {
            // If nothing can be loaded the view stays null, and the calls below are skipped.
            _view = battle.Manager.AssetManager.Load<SatelliteController>(address)?.Copy();
            _view?.Init(previewUi3d: false);
            _view?.PrefabAddress = address;
        }

        var anchor = controller.CharacterContainer.Transform;
        _view?.Show(anchor, anchor.Position, Euler.ToAngles(anchor.Rotation));
    }

    private void DestroyView()
    {
        // A view that is no longer alive must not be called; only the reference is dropped.
        if (_view.Alive())
        {
            _view.Hide();
            _view.Dispose();
            _view.Owner.Destroy();
        }

        _view = null;
    }
}
