using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>The same message over a picture that fills the screen.</summary>
[TypeKey<DialogController>("show_message_with_background")]
public sealed class ShowMessageWithBackgroundDialog : ShowMessageNotifyDialog;
