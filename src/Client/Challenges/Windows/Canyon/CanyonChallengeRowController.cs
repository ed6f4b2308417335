/*
 * Draws one wave of a run as a row. Init builds the list of reward cells and must come before
 * Setup, which fills the row and clears its rewards. A caller that wants rewards then asks
 * GetOrAddItem for cells and fills them itself. Rows may be set up again for another wave, so
 * Setup writes each part whether or not it applies.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Challenges;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Challenges;

/// <summary>One wave in a line: ticked off, or with its threats.</summary>
public sealed class CanyonChallengeRowController : ControllerBase, IInstantiableUiElement
{
    [Authored] private Text _tierNumber;
    [Authored] private Image _ringBackground;
    [Authored] private Sprite[] _ringBackgroundSprites;
    [Authored] private Sprite _highlightRingBackgroundSprite;
    [Authored] private Text _name;
    [Authored] private SceneObject _highlight;
    [Authored] private SceneObject _completed;
    [Authored] private Image[] _iconSlots;
    [Authored] private Image _bossIconSlot;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private CanyonChallengeRewardController _itemPrefab;

    private InstantiableUiList<CanyonChallengeRewardController> _items = null!;

    public void Init(GameManager manager) => _items = new(_itemPrefab, _itemsRoot, manager);

    /// <summary>Hides the rewards; <see cref="GetOrAddItem"/> gives their cells.</summary>
    public void Setup(GameManager manager, CanyonChallengeWaveDescription wave, bool highlight, bool isCompleted, int number)
    {
        // The number gives way to the completed mark, so it is blanked for a finished wave.
        _tierNumber.Value = isCompleted ? "" : number.ToStringLookup();
        _tierNumber.Color = Stage.Ui.Theme.Color(highlight ? "accent" : "ink");
        // A plain row draws its ring at random from the set, so the same wave can look different
        // after another Setup. The set needs at least one sprite.
        _ringBackground.Sprite = highlight
            ? _highlightRingBackgroundSprite
            : _ringBackgroundSprites[Stage.Random.Next(_ringBackgroundSprites.Length)];
        _name.Term = wave.Name;
        _highlight.SetActive(highlight);
        _completed.SetActive(isCompleted);
        SetupThreats(manager, wave, isCompleted);
        // Clears what an earlier Setup left behind. Cells have to be fetched after this call, or
        // they would be hidden again.
        _items.PreparePrefabsCountIfNeeded(0);
    }

    public CanyonChallengeRewardController GetOrAddItem(int index) => _items[index];

    /// <summary>
    /// A wave with a boss uses the boss slot alone, any other wave uses the ordinary slots, and a
    /// completed wave uses neither.
    /// </summary>
    private void SetupThreats(GameManager manager, CanyonChallengeWaveDescription wave, bool isCompleted)
    {
        var threats = wave.ThreatIds.ConvertAll(id => manager.RunningWorld.References.CanyonChallengeDescription.Threats[id]);
        // Null when no threat is a boss; the checks below choose the layout by that.
        var boss = threats.Find(static threat => threat.IsBossThreat);
        // The row is still drawn after this message, with the boss's icon and none of the other
        // threats.
        if (boss is not null && threats.Count > 1)
            Stage.Log.Error("Canyon challenge layout does not support multiple threats in a boss wave", this);

        _bossIconSlot.ShowSprite(isCompleted ? null : boss?.NormalIcon);
        // Runs over the slots, not the threats: with three slots and two threats the third gets
        // null, while a fourth threat would have no icon.
        for (var i = 0; i < _iconSlots.Length; i++)
            _iconSlots[i].ShowSprite(isCompleted || boss is not null ? null : threats.ElementAtOrDefault(i)?.NormalIcon);
    }
}
