namespace Murvel.Client.Interface;

/// <summary>Opens the battle pass's window on the settler diary.</summary>
public sealed class SettlerDiaryDialogContext() : DialogContext("battlepass");
