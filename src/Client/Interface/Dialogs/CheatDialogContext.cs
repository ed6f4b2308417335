namespace Murvel.Client.Interface;

/// <summary>Opens a window by its id alone, for developers: a window that needs more takes its defaults without complaint.</summary>
public sealed class CheatDialogContext(string dialogId) : DialogContext(dialogId);
