fill
CanvasGroup
