/*
 * Carries just the dialog's id, for ChatDialog.MakeDefaultContext among others.
 */
using Murvel.Client.Interface;

namespace Murvel.Client.Company;

public sealed class ChatDialogContext() : DialogContext(ChatDialog.Id);
