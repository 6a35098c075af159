namespace Game;

/// <summary>
/// Creates a paint for cars from a colour, shininess, glossiness and midtone boost. The numbers are rounded to three decimals.
/// </summary>
public sealed class PaintMixer : TriggerNode<UnitMaterial>
{
    const int Digits = 3;

    public PaintMixer(TriggerNodeGraph graph) : base(graph) =>
        (Color, Shininess, Glossiness, MidtoneBoost) = (new(this, Engine.Color.White), new(this, 0), new(this, 0), new(this, 0));

    public NodeInput<Color> Color { get; }
    public NodeInput<float> Shininess { get; }
    public NodeInput<float> Glossiness { get; }
    public NodeInput<float> MidtoneBoost { get; }

    protected override bool ComputeData()
    {
        Data = new((Rgba)Color.Value, Rounded(Shininess), Rounded(Glossiness), Rounded(MidtoneBoost));
        return true;
    }

    static float Rounded(NodeInput<float> number) => MathF.Round(number.Value, Digits);
}
