/*
 * Binds the presence message classes to two-byte codes, so that WsClient finds the code by class
 * when it sends and the class by code when it receives.
 */
namespace Murvel.Shared.Network.Presence;

/// <summary>The messages of the connection that shows other players in the same location.</summary>
public sealed class MultiplayerCommandsRegistry : UshortBasedCommandRegistry
{
    public MultiplayerCommandsRegistry()
    {
        // Both ends must use the same numbers, or a body is read as another class.
        Register<ComRequestLogin>(0);
        Register<ComAnswerLogin>(1);
        Register<ComRequestSpawn>(2);
        Register<ComAnswerSpawn>(3);
        Register<ComMove>(4);
        Register<ComSpeak>(5);
        Register<ComEmotion>(6);
        Register<ComUserInfo>(7);
        Register<ComWeaponAttack>(8);
        Register<ComStealthChanged>(9);
        Register<ComDrunkChanged>(10);
        Register<ComEquipChanged>(11);
        Register<ComAnswerDisconnect>(12);
        Register<ComPing>(13);
        Register<ComPetChanged>(14);
    }
}
