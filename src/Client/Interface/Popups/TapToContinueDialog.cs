using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Waits for the player while the tutorial explains something.</summary>
[TypeKey<DialogController>("tap_to_continue")]
public sealed class TapToContinueDialog : NoticeDialog;
