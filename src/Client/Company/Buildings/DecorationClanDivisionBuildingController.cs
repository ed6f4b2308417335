/*
 * Turns a clan's division into an emblem, a digit and a tint. ShowDivision looks the division up
 * in the clan ladder, picks one visual by its colour and switches the others off. It runs once on
 * attaching and, on the own base, again whenever the division changes.
 */
using Murvel.Client.Home;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

/// <summary>The emblem of the divisions of one colour.</summary>
[Authored]
public sealed class ClanDivisionVisual
{
    public SceneObject? EmblemRoot { get; set; }

    /// <summary>
    /// Entry 0 stands for digit 1, entry 1 for digit 2 and so on.
    /// </summary>
    public SceneObject[] Digits { get; set; } = [];

    public Color Color { get; set; }
}

/// <summary>A monument that shows the division of the clan on whose ground it stands.</summary>
public sealed class DecorationClanDivisionBuildingController : DecorationBuildingController
{
    [Authored] private List<ClanDivisionVisual> _visuals = [];

    /// <summary>They take the division's colour.</summary>
    [Authored] private Renderer[] _tintedRenderers = [];

    /// <summary>
    /// Zero when the clan or its assault data isn't known; the ladder is then asked for division 0.
    /// </summary>
    private int Division => Location.IsMyClanBase
        ? World.Clans.MyClan?.ClanDivision ?? 0
        : World.Player.ClanPvP.GetAssaultData(Location.GlobalMapLocationId)?.ClanInfo?.ClanDivision ?? 0;

    protected override void OnAttach()
    {
        if (Location.IsMyClanBase)
            Listen(Manager.ClanManager, nameof(IClanManager.OnClanDivisionChanged), ShowDivision);
        ShowDivision();
    }

    private void ShowDivision()
    {
        var ladder = World.References.LadderViews.GetValueOrDefault(World.References.LadderSystem.ClanLadderViewId);
        // Leaves the scene as it was authored if there is nothing to show or the ladder doesn't
        // know the division.
        if (_visuals.Count == 0 || ladder?.GetDivisionDescription(Division) is not { } division)
            return;
        // Colours count from 1 and entries from 0. With two visuals, colour 2 gives entry 1,
        // colour 3 is held at entry 1, and colour 0 at entry 0.
        var shown = _visuals[Math.Clamp((int)division.Color - 1, 0, _visuals.Count - 1)];
        foreach (var visual in _visuals)
            visual.EmblemRoot?.SetActive(visual == shown);
        // Digit 3 shows entry 2; digits 0 and 1 both show entry 0. A digit beyond the list hides
        // all of them.
        for (var i = 0; i < shown.Digits.Length; i++)
            shown.Digits[i].SetActive(i == Math.Max(0, division.Digit - 1));
        foreach (var renderer in _tintedRenderers)
            renderer.OwnOverrides().Set(Material.ColorId, shown.Color);
    }
}
