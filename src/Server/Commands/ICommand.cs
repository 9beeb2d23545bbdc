using SableFen.Protocol;

namespace SableFen.Server.Commands;

/// <summary>One command. Every class of this kind is found and served by itself; one instance answers on many threads.</summary>
internal interface ICommand
{
    /// <summary>A number of <see cref="VKCmd"/>. Those from 200 on are served on the seasons' port.</summary>
    int Id { get; }

    /// <summary>All numbers that it answers to.</summary>
    IEnumerable<int> Ids => [Id];

    /// <summary>What it has stored is committed before the reply leaves, and undone when it throws.</summary>
    void Run(CommandContext call, FBEncode reply);
}
