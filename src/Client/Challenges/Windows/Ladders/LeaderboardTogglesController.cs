/*
 * Builds the tabs from the ladder manager's list and keeps one of them on. A tab click, the next
 * button and the previous button all end in Select, which stores the index, updates the toggles
 * and raises the event. Init has to run before Build, and Build before a click, because the
 * buttons divide by the number of ladders.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Challenges;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Challenges;

/// <summary>One tab for each ladder.</summary>
public sealed class LeaderboardTogglesController : ControllerBase
{
    [Authored] private LeaderboardCategoryToggle _togglePrefab;
    [Authored] private SceneObject _togglesRoot;
    [Authored] private Button _prevCategoryButton;
    [Authored] private Button _nextCategoryButton;

    private SelectableUiList<LeaderboardCategoryToggle, LadderModel> _toggles = null!;
    private GameManager _manager = null!;
    private List<LadderModel> _ladders = [];
    private int _current;

    public event Action<LadderModel>? OnSelectLeaderboard;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _toggles = new(_togglePrefab, _togglesRoot, manager);
        Listen(_toggles, nameof(_toggles.Selected), (LadderModel ladder) => Select(_ladders.IndexOf(ladder)));
        // Wraps at the end: with 3 ladders, index 2 leads to 3 % 3 = 0.
        Listen(_nextCategoryButton, nameof(Button.Clicked), () => Select((_current + 1) % _ladders.Count));
        // The count is added first because a remainder in C# keeps the sign: with 3 ladders, index
        // 0 leads to 2, where (0 - 1) % 3 would be -1.
        Listen(_prevCategoryButton, nameof(Button.Clicked), () => Select((_current + _ladders.Count - 1) % _ladders.Count));
    }

    public void Dispose()
    {
        EndListening();
        _toggles.Dispose();
    }

    /// <summary>There has to be a ladder. An unknown id selects the first.</summary>
    public void Build(string? selectedLadderViewId)
    {
        // A copy, so the indexes keep matching the toggles if the manager's list changes later.
        _ladders = [.. _manager.LadderManager.Ladders];
        _toggles.Fill(_ladders, static (toggle, ladder) => toggle.SetData(ladder));
        Select(Math.Max(0, _ladders.FindIndex(ladder => ladder.LadderViewId == selectedLadderViewId)));
    }

    private void Select(int index)
    {
        _current = index;
        for (var i = 0; i < _ladders.Count; i++)
            _toggles[i].SetOn(i == index);
        // For a cheater the tabs still switch, but the event is not raised.
        if (!_manager.LadderManager.IsCheater)
            OnSelectLeaderboard?.Invoke(_ladders[index]);
    }
}
