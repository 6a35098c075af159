namespace Framework;

/// <summary>A source of random numbers. Integers are always below their upper bound.</summary>
public interface IRandom
{
    /// <summary>Returns a random float from 0 to 1.</summary>
    float Next();
    bool NextBool();
    int NextInt();
    int NextInt(int max);
    int NextInt(int min, int max);
    float NextFloat();
    float NextFloat(float max);
    float NextFloat(float min, float max);
}
