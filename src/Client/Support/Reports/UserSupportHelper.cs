/*
 * Builds letters to support and passes them to MailFormer, which puts them into a mailto link and
 * opens it. Both kinds of letter go through Form, which takes the address from the stage's
 * StoreConfig and escapes the subject and the body. The labels are looked up on each access, with
 * an English text where the translation is missing.
 */
using System.Globalization;
using System.Text;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Stages;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Support;

/// <summary>Letters to whoever supports the game.</summary>
public static class UserSupportHelper
{
    private const string Ruler = "========";

    public static string DoNotModifyThis_Text => Find("support_dont_modify_this", "Please Do Not Modify This!");

    public static string PleaseEnterYourMessageHere_Text => Find("support_enter_your_message_here", "Please Enter your message here");

    public static string UserReport_Text => Find("support_user_report", "User Report");

    private static string LockedAccountText => Find("support_locked_account", "Locked Account");

    /// <summary>Names the player and the moment; none before the server's time is known.</summary>
    public static string? FormSupportTicket(GameManager? manager) => manager?.Clock is not { } clock
        ? null
        : string.Create(CultureInfo.InvariantCulture, $"{manager.PlayerUid}_{clock.Now.AsDateTime():yyyyMMddHHmmssfff}");

    /// <summary>
    /// The ticket stands between two rulers below the player's words, under the plea not to change
    /// it.
    /// </summary>
    public static void FormSupportMail(Stage stage, string ticket, string summary, string description) => Form(
        stage, $"{UserReport_Text}: {summary}",
        description + "\n\n", Ruler + "\n", DoNotModifyThis_Text + "\n", $"Ticket: {ticket}\n", Ruler);

    public static void FormLockedAccountMail(Stage stage, long playerId) => Form(
        stage, LockedAccountText,
        PleaseEnterYourMessageHere_Text + ":\n\n\n\n", Ruler + "\n", DoNotModifyThis_Text + "\n", $"PlayerId: {playerId}\n", Ruler);

    /// <summary>
    /// The lines are joined with nothing between them, so each must bring its own line breaks.
    /// Escaping them one by one gives the same body as escaping the whole, with "\n" as %0A; the
    /// address goes in as it is.
    /// </summary>
    private static void Form(Stage stage, string subject, params string[] lines) => MailFormer.FormMail(
        sb => sb.Append(StoreConfig.Of(stage).SupportEmail),
        sb => MailFormer.AppendAndEscape(sb, subject),
        sb => Array.ForEach(lines, line => MailFormer.AppendAndEscape(sb, line)));

    /// <summary>For another program, which turns right-to-left texts by itself.</summary>
    private static string Find(string term, string fallback)
    {
        if (!Translator.HasTranslation(term))
            return fallback;
        var text = term.ToLocalized();
        TextHelper.FixRTLIfNeeded(ref text);
        return text;
    }
}
