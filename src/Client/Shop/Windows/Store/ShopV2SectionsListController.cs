/*
 * Builds the sections of the chosen tab from the design data. For each section, UpdateContent
 * collects packs from the tab's slots, then fills the section's view, or hides it if no pack is
 * left. Views are copied from a template when first needed and kept by their description, so that
 * changing tabs uses them again.
 */
using Murvel.Client.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Pools;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>The sections of one tab, in the order of the design data.</summary>
public sealed class ShopV2SectionsListController : ControllerBase
{
    private readonly Dictionary<ShopV2SectionDescription, ShopV2SectionController> _sections = [];

    [Authored] private SceneObject _sectionsRoot;
    [Authored] private ShopV2SectionController[] _sectionTemplates;

    private GameManager _manager = null!;

    public void Init(GameManager manager) => _manager = manager;

    public void UpdateContent(string? tabId, ShopV2PacksListAnalyticsContext source)
    {
        var player = _manager.RunningPlayer;
        foreach (var section in _manager.RunningWorld.References.ShopV2Sections.Values)
        {
            // Slots are sorted before packs are taken, so the slot's priority for the player's
            // quantile places its pack. Each slot gives one pack at most: slots with 2, 0 and 1
            // packs give two cards. A pack without a chain offer passes, since null isn't false.
            var packs = player.ShopV2Model.GetSlots(tabId ?? "")
                .Where(slot => slot.SectionId == section.Id)
                .OrderBy(slot => slot.GetPriorityOrder(player.Quantile.Id))
                .SelectMany(slot => player.ShopV2Model.GetActualPacksForSlot(slot.Id).Take(1))
                .Where(static pack => pack.ChainOffer?.IsActive != false)
                .ToList();
            // A section that has never had packs has no view, and none is made just to be hidden.
            if (packs.Count > 0)
                GetOrCreateSection(section).UpdateContent(packs, source, section);
            else
                _sections.GetValueOrDefault(section)?.Hide();
        }
    }

    public void TrySelectFirstPack() => Stage.Ui.SelectFirst(Owner);

    public void Hide()
    {
        foreach (var section in _sections.Values)
            section.Hide();
    }

    public void Dispose()
    {
        foreach (var section in _sections.Values)
            section.Dispose();
    }

    private ShopV2SectionController GetOrCreateSection(ShopV2SectionDescription section)
    {
        if (!_sections.TryGetValue(section, out var view))
        {
            // A section type without a template throws, which ends the update before the sections
            // after it.
            var template = Array.Find(_sectionTemplates, candidate => candidate.SectionType == section.Type)
                ?? throw new InvalidOperationException($"No section with type {section.Type}, check shop jsons");
            _sections[section] = view = template.Copy(_sectionsRoot);
            view.Init(_manager);
        }

        // Moved to the end at each update, so that views stand in the order in which UpdateContent
        // visits them.
        view.Owner.Index = _sectionsRoot.Children.Count;
        return view;
    }
}
