using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Company;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>Texts about clans that several windows show. All results are ready to be shown.</summary>
public static class ClanTextExtension
{
    private const string ErrorHeader = "ui_clan_error_dialog_header";

    public static string GetMembersCounter(this ClanModel clan) => "ui_slash_counter".ToLocalized(clan.MembersCount, clan.MaxMembersCount);

    /// <summary>Makes a field take only what can be shown.</summary>
    public static void AcceptShownCharacters(this InputField field) =>
        field.Validator = (_, _, added) => TextHelper.CorrectChar(field.Stage.Ui.Fonts.Regular, added);

    /// <summary>What was written into a field, without what can't be shown.</summary>
    public static string GetWritten(this InputField field) =>
        TextHelper.CorrectString(field.Stage.Ui.Fonts.Regular, field.Value).Replace("\0", "");

    public static void ShowClanError(this GameManager manager, string textTerm = "ui_clan_error_connection", params object[] args) =>
        manager.SystemMessageDialog.ShowClanError(ErrorHeader, textTerm, args, null, "ui_ok_button");
}
