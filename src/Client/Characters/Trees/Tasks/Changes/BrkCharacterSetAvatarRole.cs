/*
 * Looks the role up by its id and sets the outcome on the character, null included.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Gives a character a role; an empty id takes it away.</summary>
public sealed class BrkCharacterSetAvatarRole : OwnerAttempt
{
    public SharedString avatarRoleId = new();

    protected override bool Try(CharacterModel character)
    {
        var role = Context.References.AvatarRoles.Find(avatarRoleId);
        // Finding no role is an error only if an id was given; the character then keeps its
        // present role.
        if (role is null && !avatarRoleId.IsEmpty())
            return this.Reject($"BehaviorDesigner: BrkCharacterSetAvatarRole invalid avatar role id '{avatarRoleId.Value}' is not exists.");
        character.SetAvatarRole(role);
        return true;
    }
}
