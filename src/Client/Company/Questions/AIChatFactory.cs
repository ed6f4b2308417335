using Murvel.Client.Core;

namespace Murvel.Client.Company;

/// <summary>Chooses who answers the player's questions to characters.</summary>
public static class AIChatFactory
{
    public static AbstractAIChatManager CreateManager(GameManager manager, ServerLine line) =>
        manager.Settings.Development.TestQuestions ? new MockAIChatManager(manager, new Random()) : new ServerAIChatManager(line);
}
