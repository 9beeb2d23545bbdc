using SableFen.Art.Characters;
using SableFen.Art.Sound.Voices;

namespace SableFen.Game.Tests.Fx;

public sealed class SpeakerTests
{
    /// <summary>A kind that has no throats.</summary>
    private const WalkerKind New = (WalkerKind)99;

    /// <summary>A look without a throat of its own borrows one, and must not get one of the other sex.</summary>
    [Theory]
    [InlineData(WalkerKind.Homeless)]
    [InlineData(WalkerKind.Policeman)]
    [InlineData(WalkerKind.Machinist)]
    public void Nobody_speaks_with_a_voice_of_the_other_sex(WalkerKind kind)
    {
        Throat[] throats = kind switch
        {
            WalkerKind.Policeman => Throats.Constables,
            WalkerKind.Machinist => Throats.Stokers,
            _ => Throats.Drifters,
        };
        Assert.Contains(Walkers.Of(kind), body => body.Look.Build.Bust > 0);
        Assert.All(Walkers.Of(kind), body =>
        {
            bool isWoman = body.Look.Build.Bust > 0;
            Assert.Equal(isWoman, throats[Throats.SpeakerOf(kind, body.Look)].IsWoman);
            Assert.Equal(isWoman, Throats.Drifters[Throats.SpeakerOf(New, body.Look)].IsWoman);
        });
    }
}
