/*
 * Searches for clans and handles the player's request to join one. SearchClan sends the text and
 * language to Clans, and its answer goes through UpdateView, which refills the list and resets the
 * buttons. Selecting a clan stores it for the join and edit buttons. While a join request is
 * pending, the search fields are locked and CountDown shows the time left; when the request ends,
 * it unlocks them and searches again.
 */
using System.Collections;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>Finds clans by name and language, and asks one to take the player in. A leader edits the own clan from here.</summary>
public sealed class SearchClanPanel : ClanPanelState
{
    private const string AnyLanguage = "any";

    [Authored] private InputField _searchInput;
    [Authored] private LanguageSelectionController _languageSelectionController;
    [Authored] private ClanScrollController _scroll;
    [Authored] private ClanDescriptionPanelController _descriptionPanelController;
    [Authored] private Button _joinButton;
    [Authored] private Button _cancelJoinButton;
    [Authored] private Button _editClanButton;
    [Authored] private SceneObject _joinNotificationRoot;
    [Authored] private Text _joinNotificationLabel;

    private ClanModel? _selectedClan;
    private Routine? _timer;
    private string _lastSearch = "";

    public override ClanPanelType StateType => ClanPanelType.Search;

    /// <summary>
    /// A request that has run out counts as none, even while Clans still holds it.
    /// </summary>
    private bool IsRequestPending => Clans.JoinModel is { } request && !request.IsOutdated(Manager.TsNow);

    protected override void OnInit()
    {
        base.OnInit();
        _descriptionPanelController.Init(Manager);
        _scroll.Init(Manager);
        Listen(_scroll, nameof(_scroll.OnSelectEvent), (ClanModel? clan) => OnSelectClan(clan));
        _languageSelectionController.Init(Manager, new SearchSelectionLanguageProvider());
        // Done before the listener is added, so this preset does not start a search.
        if (Clans.MyClan is { } own)
            _languageSelectionController.SelectLanguage(own.Language);
        Listen(_languageSelectionController, nameof(_languageSelectionController.OnChanged), SearchClan);
        _searchInput.AcceptShownCharacters();
        Listen(_searchInput, nameof(InputField.Submitted), (string _) => SearchClan());
        Listen(_searchInput, nameof(InputField.FocusLost), OnFocusLost);
        Listen(_joinButton, nameof(Button.Clicked), OnJoinClick);
        Listen(_cancelJoinButton, nameof(Button.Clicked), () => Ask(Clans.CancelMyJoinRequest, SearchClan));
        Listen(_editClanButton, nameof(Button.Clicked), () => StateController?.ChangeState(ClanPanelType.CustomizeClan));
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Comes before the search, because it may enable the fields that SearchClan locks while it
        // waits. Results already held by Clans are shown again without a new search.
        UpdateButtonsState();
        if (Clans.Clans.Count == 0)
            SearchClan();
        else
            UpdateView();
    }

    protected override void OnHide()
    {
        base.OnHide();
        _timer?.Stop();
    }

    protected override void OnAuthHandler() => UpdateView();

    protected override void SetContentLoading(bool isLoading)
    {
        base.SetContentLoading(isLoading);
        // The end of loading does not unlock the search while a join request is pending.
        var canSearch = !isLoading && !IsRequestPending;
        _searchInput.Interactable = canSearch;
        _languageSelectionController.SetInteractable(canSearch);
    }

    private void OnFocusLost()
    {
        // Submitting has already stored the text, so losing the focus afterwards does not repeat
        // the same search.
        if (_searchInput.Value != _lastSearch)
            SearchClan();
    }

    private void SearchClan()
    {
        _lastSearch = _searchInput.Value;
        SetContentLoading(true);
        Clans.SearchClan(_lastSearch, _languageSelectionController.SelectedLanguageCode, WhileActive(Finish), WhileActive(() =>
        {
            Finish();
            Manager.ShowClanError();
        }));

        void Finish()
        {
            SetContentLoading(false);
            UpdateView();

            // The field has let go of the keys while it waited. They go on among what was found.
            if (Stage.Ui.Selected is null)
                Stage.Ui.SelectFirst(_scroll.Owner);
        }
    }

    private void UpdateView()
    {
        UpdateModels();
        UpdateButtonsState();
    }

    /// <summary>The player's own clan comes first, with its members instead of only their number.</summary>
    private void UpdateModels()
    {
        // Works on a copy, since the own clan is moved to the front and the list held by Clans
        // must keep its order and entries.
        var clans = Clans.Clans.ToList();
        if (Clans.MyClan is { } own)
        {
            if (clans.Find(clan => clan.Uid == own.Uid) is { } found)
            {
                // The search result carries the score and income to show, so they are copied to
                // the own clan before it replaces the found entry.
                own.SetScore(found.Score);
                own.SetGoldIncome(found.GoldIncome);
                clans.Remove(found);
                clans.Insert(0, own);
            }
            else if (_languageSelectionController.SelectedLanguageCode is var code && (code == AnyLanguage || code == own.Language))
            {
                // The search did not return the own clan, but it is shown if its language fits:
                // with own language en, the choices any and en add it and de does not.
                clans.Insert(0, own);
            }
        }

        _scroll.SetModels(clans);
    }

    private void OnSelectClan(ClanModel? clan)
    {
        _selectedClan = clan;
        _descriptionPanelController.SetClanInfo(clan);
        UpdateButtonsState();
    }

    private void UpdateButtonsState()
    {
        var isPending = IsRequestPending;
        _joinButton.Owner.SetActive(Clans.MyClan is null && !isPending);
        // A missing selection is named before a full clan, and null leaves the button free.
        _joinButton.SetBlocked(_selectedClan is not { } clan ? "ui_clan_search_empty".ToLocalized()
            : clan.MembersCount >= clan.MaxMembersCount ? "ui_clan_blocked_full".ToLocalized()
            : null);
        _cancelJoinButton.Owner.SetActive(isPending);
        _editClanButton.Owner.SetActive(_selectedClan is not null && _selectedClan.IsMyClan() && _selectedClan.IsPlayerOwner());
        _joinNotificationRoot.SetActive(isPending);
        _searchInput.Interactable = !isPending;
        _languageSelectionController.SetInteractable(!isPending);
        // This runs on every selection, so the earlier countdown is stopped before another starts;
        // otherwise they would pile up.
        _timer?.Stop();
        _timer = isPending ? Run(CountDown()) : null;
    }

    private IEnumerator CountDown()
    {
        while (IsRequestPending)
        {
            // The loop condition has just found JoinModel, and nothing is yielded in between, so
            // it is not null here.
            var left = TextHelper.ParsTime(Clans.JoinModel!.GetEstimatedTime(Manager.TsNow), isShort: false);
            _joinNotificationLabel.SetLocalizedText("ui_clan_join_notification".ToLocalized(left));
            yield return Wait.Seconds(1);
        }

        // Unlocks the fields first, as SearchClan locks them again until its answer is in. Nothing
        // is yielded after this, so stopping the timer from within does not cut the search short.
        UpdateButtonsState();
        SearchClan();
    }

    /// <summary>The player hears how it went wherever they are by then.</summary>
    private void OnJoinClick()
    {
        if (_selectedClan is not { } clan)
            return;

        SetContentLoading(true);
        Clans.JoinClan(
            clan.Uid,
            () =>
            {
                SetContentLoading(false);
                UpdateView();
            },
            () =>
            {
                Manager.ShowClanError();
                SetContentLoading(false);
            });
    }
}
