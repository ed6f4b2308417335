/*
 * Turns a chat message into the texts, colours, style and icon data that a row shows. The first
 * constructor reads the metadata and works out who sent the message; the second makes a system
 * notice about a mute. SelectSettings picks a style from those facts. GetText and GetSenderName
 * build their text at the first call, keep it, and wrap it in the colour of whatever style is
 * passed, so a text stays in the language of that first call.
 */
using System.Globalization;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Challenges;
using Murvel.Platform.Rendering;
using Murvel.Shared.Extensions;
using Murvel.Shared.Network.Chat;

namespace Murvel.Client.Company;

/// <summary>A message as a row of the chat shows it. Players' own texts can hold anything, and are shown as they are.</summary>
public sealed class ChatMessageViewState
{
    private const string AssaultSign = "<sprite name=\"icon/TooltipDescription\">";

    private readonly GameManager _manager;
    /// <summary>
    /// Null without metadata; Format then does without arguments.
    /// </summary>
    private readonly List<object>? _formattedArgs;
    /// <summary>
    /// Kept without its colour, because the list measures it with no style and the row then paints
    /// it with one.
    /// </summary>
    private string? _text;
    private string? _senderName;

    public ChatMessageViewState(ChatMessage message, ChatChannelViewState channel, GameManager manager)
    {
        (_manager, Message) = (manager, message);
        Metadata = ChatMessageParser.ParseServerChatMessageMetadata(message.Metadata);
        IsMineMessage = message.SenderId == manager.PlayerUid;
        // In a channel that isn't a clan's, the cast gives null, which never equals a sender id
        // that isn't empty, so the result is false.
        IsClanLeaderMessage = Metadata?.ClanMemberId is { Length: > 0 } sender && (channel as ClanChatChannelViewState)?.ClanLeaderId == sender;
        if (Metadata is null)
            return;

        // A new list, so that the entries which AddBooty appends don't end up in the metadata.
        _formattedArgs = [.. Metadata.FormattedMessageArgs!];
        if (IsAssaultMessage && Metadata.AssaultData!.TransferredResource is { Id.Length: > 0 } booty)
            AddBooty(_formattedArgs, booty);
    }

    /// <summary>The server takes nothing from the player until a time, in Unix seconds.</summary>
    public ChatMessageViewState(long muteEndTs, GameManager manager)
    {
        // With an end of 1000 and a clock at 400, 600 seconds are left to be written out. An end
        // before the clock gives a negative number, which selects the permanent text.
        var left = muteEndTs - manager.TsNow.Now;
        _manager = manager;
        Message = new ChatMessage
        {
            ChannelType = ChatChannelType.System,
            Text = left < 0 ? "chat_user_has_permanent_mute" : "chat_user_unmute_from".ToLocalized(TextHelper.ParsTime(left, isShort: false)),
        };
    }

    public ChatMessage Message { get; }

    /// <summary>None if the sender attached nothing that can be read.</summary>
    public ChatMessageMetadata? Metadata { get; }

    public bool IsMineMessage { get; }

    public bool IsClanLeaderMessage { get; }

    public bool IsSystemMessage => Message.ChannelType == ChatChannelType.System;

    public bool IsUserMessage => !IsSystemMessage && !ChatConstants.IsReserved(Message.SenderId ?? "");

    public bool IsAssaultMessage => Message.SenderId == ChatConstants.AssaultSenderId;

    public bool IsAssaultReplayMessage => IsAssaultMessage && Metadata?.AssaultData?.AssaultId is { Length: > 0 };

    public IEnumerable<AchievementChatData> Achievements => Metadata?.AchievementData ?? [];

    /// <summary>The first entry of the first kind that fits; none if the list lacks it.</summary>
    public MessageSettings? SelectSettings(IEnumerable<MessageSettings> settings)
    {
        // The order decides, as several of these can hold at once. A clan leader's own message is
        // of kind User, because IsMineMessage is asked before IsClanLeaderMessage. A replay is
        // also an assault message, so it has to be asked for first.
        var type = IsSystemMessage ? MessageType.System
            : Message.SenderId == ChatConstants.AasSenderId ? MessageType.Aas
            : Message.SenderId == ChatConstants.AdminId ? MessageType.Admin
            : IsMineMessage ? MessageType.User
            : IsClanLeaderMessage ? MessageType.ClanLeader
            : IsAssaultReplayMessage ? MessageType.AssaultReplay
            : IsAssaultMessage ? MessageType.Assault
            : MessageType.User;
        // IsMyMessage counts for the kind User alone, where it parts the player's own messages
        // from those of others. For other kinds the first entry of that kind wins, whatever its
        // flag says.
        return settings.FirstOrDefault(entry => entry.MessageType == type && (type != MessageType.User || entry.IsMyMessage == IsMineMessage));
    }

    public string GetText(MessageSettings? settings)
    {
        // Only system texts are translated here; for the rest, Format decides whether the text is
        // a term.
        _text ??= IsSystemMessage ? TextHelper.NoParse(GetLocalizedText(Message.Text)) : _manager.ShowWritten(Format());
        return Paint(_text, settings?.TextColor);
    }

    public string GetSenderName(MessageSettings? settings)
    {
        _senderName ??= IsUserMessage ? _manager.ShowWritten(Message.SenderName ?? "") : _manager.Censor.CensorText(GetHeader());
        return Paint(_senderName + ":", settings?.HeaderColor);
    }

    /// <summary>
    /// Null without a division or for an unknown ladder; the row then hides its icon.
    /// </summary>
    public LadderDivisionViewDescription? GetClanDivisionDescription() =>
        Metadata?.DivisionData is { LadderId.Length: > 0 } place && _manager.References!.LadderViews.TryGetValue(place.LadderId, out var ladder)
            ? ladder.GetDivisionDescription(place.Division)
            : null;

    private static string Paint(string text, Color? color)
    {
        // The lowest byte is written first and the highest is left out: a packed value of
        // 0x00563412 gives #123456. Without a style the text is white.
        var packed = (color ?? Color.White).Packed;
        return $"<color=#{packed & 255:X2}{packed >> 8 & 255:X2}{packed >> 16 & 255:X2}>{text}</color>";
    }

    /// <summary>
    /// Text that is no term comes back unchanged. The mute notice relies on this: one of its two
    /// texts is a term, the other is already translated when it gets here.
    /// </summary>
    public static string GetLocalizedText(string? text) => Translate(text) is { Length: > 0 } translated ? translated : text ?? "";

    /// <summary>Empty for what is no term.</summary>
    private static string Translate(string? term) => !string.IsNullOrEmpty(term) && Translator.HasTranslation(term) ? term.ToLocalized() : "";

    private string Format()
    {
        if (IsUserMessage)
            return Message.Text ?? "";

        // Arguments are filled in only if the term has a translation. Without that, an assault
        // message shows the bare translation, which may be empty, while other senders' text is
        // shown as it came.
        var format = Translate(Message.Text);
        return _formattedArgs is { Count: > 0 } args && format.Length > 0 ? format.SafeFormatMany([.. args])
            : IsAssaultMessage ? format
            : Message.Text ?? "";
    }

    /// <summary>
    /// A name that came with the message goes first, translated if it is a term. A nameless assault
    /// message is headed by an icon and its time on the player's clock, and other nameless ones by
    /// a general title.
    /// </summary>
    private string GetHeader() => GetLocalizedText(Message.SenderName) is { Length: > 0 } name ? name
        : IsAssaultMessage ? AssaultSign + Message.Timestamp.AsDateTime().ToLocalTime().ToString("HH:mm:ss", CultureInfo.InvariantCulture)
        : (Message.SenderId == ChatConstants.AdminId ? "ui_chat_message_admin" : "ui_chat_message_system").ToLocalized();

    /// <summary>What was carried off, or out of what, and how much.</summary>
    private void AddBooty(List<object> args, TransferredResourceData booty)
    {
        var references = _manager.References!;
        if (string.IsNullOrEmpty(booty.BuildingId))
        {
            // An unknown item adds an empty text, so the amount still comes second after it.
            args.Add(Translate(
                booty.Id == "gold" ? references.BuiltInResourceViews.Gold.Name
                : references.InventoryStacks.TryGetValue(booty.Id!, out var item) ? item.Name
                : null));
        }
        else if (references.Buildings.TryGetValue(booty.BuildingId, out var building)
            && references.ClanPvPDescription.SafeSteal.GetSubTypeName(building.SubType) is { Length: > 0 } name)
        {
            args.Add(Translate(name));
        }

        args.Add(booty.Amount.ToString(CultureInfo.InvariantCulture));
    }
}
