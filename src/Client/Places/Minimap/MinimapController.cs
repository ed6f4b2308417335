/*
 * Ties the map's drawing, the building footprints and the pointers on its edge to the life of the
 * HUD. OnInit sets up the renderer and the footprints for the current battle, OnUpdate refreshes
 * the footprints about once a second, and OnDispose releases both. Pointers are pooled apart from
 * that, by whoever borrows them.
 */
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>The minimap in the HUD. A click on it opens the map of the island.</summary>
public sealed class MinimapController : BattleHudPart
{
    /// <summary>Seconds.</summary>
    private const float BuildingsPeriod = 1;

    /// <summary>
    /// Lent and idle pointers alike; an active owner marks one as lent. It grows when none is idle
    /// and doesn't shrink.
    /// </summary>
    private readonly List<MinimapPointerController> _pointers = [];

    [Authored] private Button _button;
    [Authored] private MinimapPointerController _pointerPrefab;

    private MinimapBuildings? _buildings;
    private float _untilRefresh;

    [Authored] public MiniMapRenderer Renderer { get; private set; }

    /// <summary>
    /// Doesn't keep the map shut; the dialog is merely told of it.
    /// </summary>
    private bool CanTeleport => CharacterEquipCells.GetStackStatAndZeroIfBroken(Hero.EquipCells.BackpackCell, "backpack_map_teleport") > 0;

    /// <summary>Lends a pointer on the edge until it is given back.</summary>
    public MinimapPointerController AddMinimapPointer()
    {
        var pointer = _pointers.Find(static each => !each.IsActive);
        if (pointer is null)
            _pointers.Add(pointer = _pointerPrefab.Copy(Owner));
        pointer.Owner.SetActive(true);
        pointer.Init();
        return pointer;
    }

    public void RemoveMinimapPointer(MinimapPointerController pointer)
    {
        // Switching it off afterwards is what makes it free for the next borrower.
        pointer.Dispose();
        pointer.Owner.SetActive(false);
    }

    protected override void OnInit()
    {
        Renderer.Init(Battle);
        _buildings = new MinimapBuildings(Stage, Battle.Location);
        Listen(_button, nameof(Button.Clicked), OpenMap);
    }

    protected override void OnDispose()
    {
        Renderer.Dispose();
        _buildings?.Dispose();
        _buildings = null;
    }

    protected override void OnUpdate()
    {
        // Starts at zero, so the first update refreshes at once.
        if ((_untilRefresh -= Stage.Time.Delta) > 0)
            return;
        _untilRefresh = BuildingsPeriod;
        _buildings?.Refresh();
    }

    private void OpenMap()
    {
        // The first reason that applies is the one the player is told, and the dialog opens only
        // if none does.
        if (!Player.NavigationMap.NavigationMapViewEnabled())
            Refuse("ui_map_underground");
        else if (Player.Invasion.CheckProcessing() || Player.CanyonChallengeModel.IsWaveActiveOrReserved)
            Refuse("ui_map_in_battle");
        else if (Player.CanyonChallengeModel.IsChallengeActive(Player.Vips.Global.IsActive))
            Refuse("ui_arena_shut");
        else
            Manager.DialogsManager.ShowFullscreenDialog(new NavigationMapDialogContext(CanTeleport, teleportationAction: true));
    }
}
