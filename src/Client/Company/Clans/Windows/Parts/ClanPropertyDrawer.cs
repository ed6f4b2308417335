/*
 * Writes term-and-value rows into a list whose items are reused from one filling to the next.
 * ShowClan empties the list and adds a clan's rows in a fixed order; other callers can build their
 * own with ReleaseProperties and then AddProperty. Init has to come first, since it creates the
 * list that all of these use.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Challenges;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Company;

/// <summary>A few lines about a clan or a person.</summary>
public sealed class ClanPropertyDrawer : ControllerBase
{
    [Authored] private ClanDescriptionItemController _descriptionItemPrefab;
    [Authored] private SceneObject _descriptionItemsRoot;

    private InstantiableUiList<ClanDescriptionItemController> _properties = null!;
    private GameManager _manager = null!;
    /// <summary>
    /// Rows handed out since the last release, and so also the index of the next free one.
    /// </summary>
    private int _count;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _properties = new(_descriptionItemPrefab, _descriptionItemsRoot, manager);
    }

    /// <summary>What is known of every clan. A clan that the ladder doesn't rank has no division.</summary>
    public void ShowClan(ClanModel clan, bool isIncomeLast)
    {
        ReleaseProperties();
        if (_manager.LadderManager.ClanLadderDescription?.GetDivisionDescription(clan.ClanDivision) is { } division)
            AddProperty("ui_ladders_division_label", division);
        AddProperty("ui_clan_leader_name", _manager.ShowWritten(clan.LeaderName));
        // The income is written once: here before the score, or at the very end when isIncomeLast
        // is set.
        if (!isIncomeLast)
            AddProperty("ui_clan_gold_income", clan.GoldIncome.ToStringLookup());
        AddProperty("ui_clan_score", clan.Score.ToStringLookup());
        AddProperty("ui_clan_members", clan.GetMembersCounter());
        if (isIncomeLast)
            AddProperty("ui_clan_gold_income", clan.GoldIncome.ToStringLookup());
    }

    public void AddProperty(string term, LadderDivisionViewDescription divisionView) => GetOrCreateClanProperty().Setup(term, divisionView);

    public void AddProperty(string term, string value) => GetOrCreateClanProperty().Setup(term, value);

    public void ReleaseProperties()
    {
        _count = 0;
        _properties.DisableAll();
    }

    private ClanDescriptionItemController GetOrCreateClanProperty()
    {
        // With two rows in use, three are asked for, index 2 is handed out and the count becomes
        // 3.
        _properties.PreparePrefabsCountIfNeeded(_count + 1);
        return _properties[_count++];
    }
}
