using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The character has this role; for an empty id, none.</summary>
public sealed class BrkCharacterCheckAvatarRole : BrkConditional
{
    public SharedBrkCharacterModelVariable character = new();
    public SharedString avatarRoleId = new();

    protected override bool Holds() => character.Unwrap is { } model && (model.AvatarRole?.Id ?? "") == avatarRoleId.Text();
}
