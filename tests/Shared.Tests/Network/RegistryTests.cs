/*
 * Checks the registries that tie a numeric code to a message class, and the form of the messages
 * sent under those codes. Small test classes under codes 258 and 1 show how codes and bodies are
 * written, read and refused. The clan and multiplayer registries are then probed code by code, and
 * what they can carry is compared with the message classes that reflection finds beside them. The
 * remaining tests cover presence messages, stack conversion and command names.
 */
using MessagePack;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Network.Presence;

namespace Murvel.Shared.Tests.Network;

public class RegistryTests
{
    private readonly UshortBasedCommandRegistry _registry = new();

    public RegistryTests()
    {
        _registry.Register<PlainObject>(258);
        _registry.Register<MyTestObject2>(1);
    }

    public static TheoryData<UshortBasedCommandRegistry> Catalogues => [new ClanCommandsRegistry(), new MultiplayerCommandsRegistry()];

    [Fact]
    public void WritesCodesWithTheLowByteFirst()
    {
        // 258 is 1 × 256 + 2, so the low byte 2 goes first and the 1 after it.
        var stream = new MemoryStream();
        _registry.WriteCode(stream, 258);
        Assert.Equal([2, 1], stream.ToArray());
        Assert.Equal(258, _registry.ReadCode(stream.ToArray()));
    }

    [Fact]
    public void WritesBodiesAsArraysInTheOrderOfTheirKeys()
    {
        Assert.Equal("[null,5]", Write(new PlainObject { IntValue = 5 }));
        Assert.Equal("[\"n\",\"l\",\"s\"]", Write(new MyTestObject2 { Name = "n", LocationId = "l", Surname = "s" }));
    }

    /// <summary>
    /// Elements beyond the known keys are skipped and missing ones keep their defaults, so peers
    /// may differ in how many members they know.
    /// </summary>
    [Theory]
    [InlineData("""["a",7,"unknown",[1]]""", "a", 7)]
    [InlineData("""["a"]""", "a", 0)]
    [InlineData("[]", null, 0)]
    public void ReadsBodiesOfOlderAndNewerPeers(string body, string? value, int number)
    {
        var read = (PlainObject)_registry.Deserialize(258, MessagePackSerializer.ConvertFromJson(body))!;
        Assert.Equal((value, number), (read.Value, read.IntValue));
    }

    [Fact]
    public void RefusesASecondClassUnderOneCode()
    {
        var error = Assert.Throws<ArgumentException>(() => _registry.Register<DictDto>(258));
        Assert.Equal("Failed to register DictDto with code 258 - PlainObject already registered with this code.", error.Message);
        // The refused class must leave no trace: the code still belongs to the first one, and
        // DictDto has no code afterwards.
        Assert.Equal(typeof(PlainObject), _registry.GetCommandType(258));
        Assert.Equal("Command DictDto wasn't registered", Assert.Throws<ArgumentException>(() => _registry.GetCode<DictDto>()).Message);
        Assert.Equal("Command code 20 wasn't registered", Assert.Throws<ArgumentException>(() => _registry.GetCommandType(20)).Message);
    }

    [Theory]
    [MemberData(nameof(Catalogues), DisableDiscoveryEnumeration = true)]
    public void EveryMessageOfAConnectionTravels(UshortBasedCommandRegistry registry)
    {
        var travelled = new List<Type>();
        // The registry is asked for each code in turn, and an ArgumentException means that the
        // code is free. Codes from 100 on are not tried, so a message registered there would be
        // reported as missing below; raise the limit before using them.
        for (ushort code = 0; code < 100; code++)
        {
            Type type;
            try
            {
                type = registry.GetCommandType(code);
            }
            catch (ArgumentException)
            {
                continue;
            }

            var body = new MemoryStream();
            // Serialize returns the code and writes only the body to the stream, which is why the
            // code is passed separately for reading.
            Assert.Equal(code, registry.Serialize(Activator.CreateInstance(type)!, body));
            Assert.IsType(type, registry.Deserialize(code, body.ToArray()));
            travelled.Add(type);
        }

        // What is left over is a message class that nobody registered, or one that needs an
        // exception in MessagesOf.
        Assert.Empty(MessagesOf(registry).Except(travelled));
    }

    [Fact]
    public void PresenceMessagesLeaveUnusedKeysEmpty()
    {
        // Unset members still take up their places, so the pet stays at index 8 whatever is
        // missing before it.
        var login = new ComRequestLogin { Uid = "u", Pet = new PetCharacter { AvatarId = "fox", Name = "Foxy" } };
        Assert.Equal("""["u",null,null,null,false,null,null,0,["fox",null,false,"Foxy"],null,null]""", Write(login));
    }

    [Fact]
    public void StacksGoToTheClanWithTheirWear()
    {
        var axe = new DurabilityInventoryStackData { Id = "axe", Durability = 0.5, InstanceId = 9, Augmentations = [new InventoryStackData { Id = "gem" }] };
        var sent = NetworkDataConvert.InventoryStackDataToNetworkInventoryStackData(axe);
        Assert.Equal(("axe", 0.5, 9), (sent.Id, sent.Durability, sent.InstanceId));
        // A plain stack has no wear of its own and goes out with durability 1 and instance id 0.
        Assert.Equal(("gem", 1.0, 0), (sent.Augmentations![0].Id, sent.Augmentations[0].Durability, sent.Augmentations[0].InstanceId));
    }

    [Fact]
    public void CommandsGoByTheirExactNames()
    {
        Assert.Equal(("transaction_uwp_start", "get_meta"), (
            CommandTypeDescription.GetRequest((CommandType)115), CommandTypeDescription.GetRequest((CommandType)32)));
        // Upper and lower case matter when a name is parsed.
        Assert.False(CommandTypeDescription.TryParse("GET_META", out _));
    }

    /// <summary>The classes beside the registry that are no part or base of others.</summary>
    private static IEnumerable<Type> MessagesOf(UshortBasedCommandRegistry registry)
    {
        // Matching the start of the namespace takes in the namespaces below it as well.
        var all = registry.GetType().Assembly.GetTypes()
            .Where(type => type.IsDefined(typeof(MessagePackObjectAttribute), inherit: false) && type.Namespace!.StartsWith(registry.GetType().Namespace!)).ToList();
        // A class used as the type of some field travels inside another message and needs no code
        // of its own.
        var parts = all.SelectMany(static type => type.GetFields()).SelectMany(static field => PartsOf(field.FieldType));
        // ModulePvPData is exempted by hand, since neither rule above removes it.
        return all.Except(parts).Except(all.Select(static type => type.BaseType!)).Except([typeof(ModulePvPData)]);

        // Arrays are unwrapped to their elements, and generic types give their arguments as well
        // as themselves: Dictionary<string, List<BuildingState>> yields string, BuildingState, the
        // list and the dictionary.
        static IEnumerable<Type> PartsOf(Type type) =>
            type.GetElementType() is { } element ? PartsOf(element) : type.GetGenericArguments().SelectMany(PartsOf).Append(type);
    }

    /// <summary>
    /// The runtime type is passed on, because the parameter is declared only as object.
    /// </summary>
    private static string Write(object message) =>
        MessagePackSerializer.ConvertToJson(MessagePackSerializer.Serialize(message.GetType(), message));
}
