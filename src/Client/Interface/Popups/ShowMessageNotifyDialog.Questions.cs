/*
 * Ready-made questions and notices, each put together from the setters of the other part of the
 * class. The order is fixed: text first, then price, timer, buttons and PanelId, and Show after
 * the buttons. Setting the text calls InitDefaults, which undoes the extras, and if the window is
 * open it also runs OnHide, which drops the callbacks. ShowNotice, ShowOne and ShowTwo keep this
 * order for the common mixes.
 */
using Murvel.Platform.Stages;

namespace Murvel.Client.Interface;

public partial class ShowMessageNotifyDialog
{
    private const string Ok = "ui_ok_button";
    private const string Yes = "ui_button_yes";
    private const string No = "ui_button_no";
    private const string Confirm = "ui_confirm_button";
    private const string Cancel = "ui_cancel_button";

    public void ShowYesNo(string headerTerm, string textTerm, Action? onConfirm)
    {
        SetText(headerTerm, textTerm);
        // "No" has no callback, so declining only closes the window.
        ShowTwo(Yes, onConfirm, No, null, destroys: false);
    }

    public void ShowStatUpgrade(string headerTerm, string textTerm, Action? onConfirm)
    {
        ShowYesNo(headerTerm, textTerm, onConfirm);
        // Has to come after ShowYesNo, whose SetText puts PanelId back to "default".
        PanelId = "stat_upgrade";
    }

    public void ShowConfirmDelete(Action? onConfirm) => ShowDelete("ui_delete_dialog_question", onConfirm);

    public void ShowConfirmDeleteQuestItem(Action? onConfirm) => ShowDelete("ui_delete_quest_item_dialog_question", onConfirm);

    public void ShowConfirmCancel(
        string headerTerm, string textTerm, Action? onConfirm, Action? onCancel = null, string confirmText = "", string cancelText = "") =>
        ShowLocalizedConfirmCancel(headerTerm.ToLocalized(), textTerm.ToLocalized(), onConfirm, onCancel, confirmText, cancelText);

    /// <summary>The same for ready texts. The buttons' texts are terms here too.</summary>
    public void ShowLocalizedConfirmCancel(
        string header, string text, Action? onConfirm, Action? onCancel = null, string confirmText = "", string cancelText = "")
    {
        SetLocalizedText(header, text);
        // Only the buttons go through OrElse: with confirmText "" the first one reads
        // "ui_confirm_button", while a term that is given is used as it is.
        ShowOne(OrElse(confirmText, Confirm), onConfirm, OrElse(cancelText, Cancel), onCancel);
    }

    /// <param name="header">Ready, as the text is.</param>
    public void ShowLeaveClan(string header, string text, Action? onConfirm, Action? onCancel)
    {
        SetLocalizedText(header, text);
        ShowTwo(Confirm, onConfirm, Cancel, onCancel, destroys: true);
    }

    /// <param name="localized">Header and text are ready, not terms.</param>
    public void ShowPaymentConfirm(
        string header, string text, string firstButton, string secondButton, int price, bool isGold, Action? onConfirm, bool localized)
    {
        // Both branches end in SetLocalizedText and so in InitDefaults. Price and PanelId are
        // therefore set below, or they would be wiped.
        if (localized)
            SetLocalizedText(header, text);
        else
            SetText(header, text);
        SetPrice(price, isGold);
        PanelId = "payment_confirm";
        // The button terms are passed on unchanged, without a fallback for empty ones.
        ShowOne(firstButton, onConfirm, secondButton, null);
    }

    /// <summary>
    /// Here the price is in the premium currency; ShowGoldPaymentConfirm is the counterpart for
    /// gold.
    /// </summary>
    public void ShowPaymentConfirm(string header, string text, int price, Action? onConfirm, bool localized) =>
        ShowPaymentConfirm(header, text, Confirm, Cancel, price, isGold: false, onConfirm, localized);

    public void ShowGoldPaymentConfirm(string headerTerm, string textTerm, int price, Action? onConfirm) =>
        ShowPaymentConfirm(headerTerm, textTerm, Confirm, Cancel, price, isGold: true, onConfirm, localized: false);

    public void ShowFailQuestOnLocationChange(string questHeaderTerm, Action? onConfirm)
    {
        // The quest's header is a term as well. It's translated first and then handed to the
        // body's term as an argument, which SetText couldn't do.
        SetLocalizedText(
            "permission_dialog_title".ToLocalized(),
            "ui_window_fail_quest_if_location_change_body".ToLocalized(questHeaderTerm.ToLocalized()));
        ShowOne(Yes, onConfirm, No, null);
    }

    public void ShowSkipTutorial(Action? onConfirm)
    {
        SetText("ui_tutorial_skip_window_header", "ui_tutorial_skip_window_text_v2");
        ShowOne(Yes, onConfirm, No, null);
    }

    public void ShowBuyFail(string error)
    {
        // The error goes to the log only; the player sees a general message.
        Stage.Log.Error($"IAP fail: {error}", this);
        ShowNotice("ui_purchase_failed_universal_header", "ui_purchase_failed_universal_message");
    }

    public void ShowServerTraderBuyFail()
    {
        Stage.Log.Error("Server trader fail", this);
        ShowNotice("ui_purchase_failed_universal_header", "ui_purchase_failed_universal_message");
    }

    public void ShowBattlepassCollectRewardsFail() =>
        ShowNotice("ui_reward_take_failed_universal_header", "ui_reward_take_failed_universal_message");

    /// <param name="cooldown">Seconds until the canyon can be entered; 0 when it failed for another reason.</param>
    public void ShowCanyonStartFail(int cooldown)
    {
        // A cooldown of 0 or less gives the general failure notice. From 1 on, say 90, the player
        // is told to come back later and sees those 90 seconds as a time.
        if (cooldown < 1)
        {
            ShowNotice("ui_server_warning_header_canyon_start", "ui_server_warning_description_canyon_start");
            return;
        }
        SetText("ui_arena_window_early_header", "ui_arena_window_early_description");
        SetTimer(cooldown, "ui_arena_window_early_timer");
        Show();
    }

    public void ShowCanyonInactiveFinish(Action? okAction)
    {
        // The body joins two translated terms with a line break, so it has to be set as ready
        // text.
        SetLocalizedText(
            "ui_arena_window_late_header".ToLocalized(),
            $"{"ui_arena_window_late_description_1".ToLocalized()}\n{"ui_arena_window_late_description_2".ToLocalized()}");
        // InitDefaults has already chosen this term; the call is needed to attach okAction.
        SetFirstButton(Ok, okAction);
        Show();
    }

    public void ShowCanyonFinishFail() =>
        ShowNotice("ui_server_warning_header_canyon_finish", "ui_server_warning_description_canyon_finish");

    private static string OrElse(string term, string usual) => term.Length > 0 ? term : usual;

    /// <summary>
    /// Sets no buttons, so what remains is the single "OK" button from InitDefaults, without a
    /// callback.
    /// </summary>
    private void ShowNotice(string headerTerm, string textTerm)
    {
        SetText(headerTerm, textTerm);
        Show();
    }

    /// <summary>
    /// Both deletions share caption and buttons and differ only in the question. Cancelling calls
    /// nothing back.
    /// </summary>
    private void ShowDelete(string questionTerm, Action? onConfirm)
    {
        SetText("ui_delete_dialog_caption", questionTerm);
        ShowTwo("ui_delete_dialog_delete_button", onConfirm, Cancel, null, destroys: true);
    }

    /// <summary>
    /// Shows two buttons as well, but keeps the ordinary confirm button as the first; ShowTwo
    /// replaces it with the alternative one where the template has that.
    /// </summary>
    private void ShowOne(string firstTerm, Action? onFirst, string secondTerm, Action? onSecond)
    {
        SetFirstButton(firstTerm, onFirst);
        SetSecondButton(secondTerm, onSecond);
        Show();
    }

    private void ShowTwo(string firstTerm, Action? onFirst, string secondTerm, Action? onSecond, bool destroys)
    {
        SetFirstButton(firstTerm, onFirst);
        SetSecondButton(secondTerm, onSecond);
        // Must follow SetText, because InitDefaults hides the alternative button again.
        // SetFirstButton wrote the term to both first buttons, so the visible one has the right
        // text either way.
        UseTwoButtons(destroys);
        Show();
    }
}
