namespace Game;

/// <summary>Shows a product as the store describes it, and follows the store.</summary>
public class IAPPurchaseDisplay : ParentViewBehaviour
{
    public Label? TitleText { get; init; }
    public Label? DescriptionText { get; init; }
    public Label? PriceText { get; init; }

    public string ProductID
    {
        get;
        set
        {
            field = value;
            OnProductIDChanged();
            if (IsVisible) OnStateChange();
        }
    } = "";

    /// <summary>This product, whether it was bought, and else the reason.</summary>
    public Signal<string, bool, PurchaseFailureReason> OnPurchaseResult { get; } = new();

    protected override void OnShow()
    {
        if (AGame.Service<IPurchasingManager>() is not { } store) return;
        Subscribe(store.OnStateChange, OnStateChange);
        Subscribe(store.OnPurchaseResult, OnResult);
        OnStateChange();
    }

    protected virtual void OnStateChange()
    {
        if (AGame.Service<IPurchasingManager>() is not { } store) return;
        if (!store.Initialized) HandlePurchasingUnavailable();
        else if (store.GetProduct(ProductID) is { } product) ShowProduct(product);
        else HandleProductNotFound();
    }

    protected virtual void OnProductIDChanged() { }

    protected virtual void ShowProduct(Product product) => Write(product.Texts);

    /// <summary>The store does not sell it.</summary>
    protected virtual void HandleProductNotFound() => Write(AGame.Service<IPurchasingManager>()?.MissingProduct);

    /// <summary>The store is closed.</summary>
    protected virtual void HandlePurchasingUnavailable() => Write(AGame.Service<IPurchasingManager>()?.Unavailable);

    /// <summary>Comes before <see cref="OnPurchaseResult"/>.</summary>
    protected virtual void HandlePurchaseResult(string productID, bool successful, PurchaseFailureReason reason) { }

    void OnResult(string productID, bool successful, PurchaseFailureReason reason)
    {
        if (productID != ProductID) return;
        HandlePurchaseResult(productID, successful, reason);
        OnPurchaseResult.Dispatch(productID, successful, reason);
    }

    void Write(ProductTexts? texts)
    {
        if (texts == null) return;
        Write(TitleText, texts.Title);
        Write(DescriptionText, texts.Description);
        Write(PriceText, texts.Price);
    }

    static void Write(Label? label, string text)
    {
        if (label != null) label.Text = text;
    }
}

/// <summary>Buys its product. It rests while anything is bought.</summary>
public class IAPPurchaseButton : IAPPurchaseDisplay
{
    public required Button Button { get; init; }
    public bool UninteractiveWhenPurchasing { get; init; } = true;

    protected override void OnShow()
    {
        base.OnShow();
        Button.Clicked += OnClick;
    }

    protected override void OnHide()
    {
        base.OnHide();
        Button.Clicked -= OnClick;
    }

    protected override void OnStateChange()
    {
        base.OnStateChange();
        if (AGame.Service<IPurchasingManager>() is not { Initialized: true } store) Button.Interactable = false;
        else if (UninteractiveWhenPurchasing) Button.Interactable = store.CanBuy;
    }

    protected virtual void OnClick() => AGame.Service<IPurchasingManager>()?.InitiatePurchase(ProductID);
}

/// <summary>Fetches what the player has paid for and never got.</summary>
public sealed class RestorePurchasesButton : AViewBehaviour
{
    public required Button Button { get; init; }

    protected override void OnShow()
    {
        Button.Clicked += OnClick;
        Subscribe(AGame.Service<IPurchasingManager>()?.OnStateChange, UpdateState);
        UpdateState();
    }

    protected override void OnHide()
    {
        Button.Clicked -= OnClick;
    }

    void UpdateState() => Button.Interactable = AGame.Service<IPurchasingManager>()?.CanBuy == true;

    static void OnClick() => AGame.Service<IPurchasingManager>()?.RestoreTransactions();
}

/// <summary>What the store wants the player to know. There is nothing to see while it has nothing to say.</summary>
public sealed class StoreNoteDisplay : AViewBehaviour
{
    public required Label Text { get; init; }

    /// <summary>What is seen of the note; switched off while there is none.</summary>
    public required SceneObject Plate { get; init; }

    protected override void OnShow()
    {
        Subscribe(AGame.Service<IPurchasingManager>()?.OnStateChange, UpdateText);
        UpdateText();
    }

    void UpdateText()
    {
        string? note = AGame.Service<IPurchasingManager>()?.Note;
        Plate.Active = note != null;
        Text.Text = note ?? "";
    }
}
