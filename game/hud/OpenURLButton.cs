namespace Game;

/// <summary>A click on its button opens the game's page on the web. While there is none, the button is out of sight.</summary>
public sealed class OpenURLButton : Component
{
    protected override void OnCreated()
    {
        Get<Button>()!.Clicked += StoreListing.Open;
        Object.Active = StoreListing.HasPage;
    }
}
