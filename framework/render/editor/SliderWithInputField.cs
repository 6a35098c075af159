using System.Globalization;

namespace Framework;

/// <summary>A number that can be dragged or typed.</summary>
public sealed class SliderWithInputField : Component
{
    bool _ignoreValueChanges;

    public required Slider Slider { get; init; }
    public required InputField InputField { get; init; }

    public float Value => Slider.Value;

    /// <summary>The player has chosen a value.</summary>
    public Signal<float> OnValueChanged { get; } = new();

    protected override void OnCreated()
    {
        Show(Value);
        InputField.Changed += OnTyped;
        InputField.Ended += () => Show(Value);
        Slider.Changed += value =>
        {
            Show(value);
            OnValueChanged.Dispatch(value);
        };
    }

    public void SetValue(float value)
    {
        Slider.Value = value;
        Show(Value);
    }

    /// <summary>A half typed number stays as it is until the typing ends: one outside the slider's range may still grow into it.</summary>
    void OnTyped(string text)
    {
        if (_ignoreValueChanges || !float.TryParse(text, NumberStyles.Float, CultureInfo.CurrentCulture, out float typed)) return;
        if (!float.IsFinite(typed)) return;
        Slider.Value = typed;
        OnValueChanged.Dispatch(Value);
    }

    void Show(float value)
    {
        _ignoreValueChanges = true;
        InputField.Text = value.ToString("0.000", CultureInfo.CurrentCulture);
        _ignoreValueChanges = false;
    }
}
